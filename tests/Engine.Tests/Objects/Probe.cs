namespace Engine.Tests;

/// <summary>Writes down the hooks that it gets, and does what a test tells it to in one of them.</summary>
public class Probe : Behaviour
{
    private static readonly List<string> _heard = [];

    public Dictionary<string, Action> In { get; } = [];

    /// <summary>What all probes have heard since this was last asked.</summary>
    public static string Heard()
    {
        string heard = string.Join(' ', _heard);
        _heard.Clear();
        return heard;
    }

    public static Probe On(string name, SceneObject? parent = null) =>
        new GameObject(name, parent?.Transform).AddComponent<Probe>();

    public void Note(string what)
    {
        _heard.Add($"{Name}:{what}");
        In.GetValueOrDefault(what)?.Invoke();
    }

    protected override void WhenCreated() => Note("created");

    protected override void WhenEnabled() => Note("enabled");

    protected override void Start() => Note("start");

    protected override void WhenDisabled() => Note("disabled");

    protected override void WhenDestroyed() => Note("destroyed");

    protected override void WhenPaused(bool isPaused) => Note(isPaused ? "paused" : "resumed");

    protected override void WhenFocused(bool hasFocus) => Note(hasFocus ? "focused" : "unfocused");

    private void Ring(string sound = "ring") => Note(sound);

    [WhenGameEnds]
    private static void Reset() => _heard.Clear();
}
