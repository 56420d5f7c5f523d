namespace Content;

/// <summary>
/// A switch on the developer page for something in the outside world, such as the internet. It lets a developer see how the game copes
/// without that. The page shows each switch that is declared in a static readonly field.
/// </summary>
/// <param name="Name">The text beside the switch. A kept switch is also saved by this name.</param>
/// <param name="IsOn">Asks the device for the present state.</param>
/// <param name="Turn">Turns it on (true) or off.</param>
/// <param name="IsKept">
/// Whether the switch is as it was left when the game is started again. What the game asks for only at its start needs this.
/// </param>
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

    /// <summary>Turns a kept switch as it was left when the game was played before.</summary>
    internal void Restore(LocalPlatform device)
    {
        if (IsKept && bool.TryParse(Preferences.GetText(Key), out bool wasOn)) Turn(device, wasOn);
    }
}
