namespace Content;

/// <summary>
/// Something of the outside world that a developer can turn off and on while playing. Declare it in a static readonly field, and
/// the developer page has it.
/// </summary>
/// <param name="IsKept">The game looks at it when it starts: the next start finds it as it was left.</param>
public sealed record DeveloperSwitch(
    string Name, Func<LocalPlatform, bool> IsOn, Action<LocalPlatform, bool> Turn, bool IsKept = false)
{
    private string Key => $"Developer.{Name}";

    public void Flip(LocalPlatform device)
    {
        bool on = !IsOn(device);
        Turn(device, on);
        if (IsKept) Preferences.SetText(Key, $"{on}");
    }

    internal void Restore(LocalPlatform device)
    {
        if (IsKept && bool.TryParse(Preferences.GetText(Key), out bool wasOn)) Turn(device, wasOn);
    }
}
