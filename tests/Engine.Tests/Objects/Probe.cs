namespace Engine.Tests;

/// <summary>Writes down each hook that is called on it, and does what a test wants to be done in that hook.</summary>
public class Probe : Behaviour
{
    private static readonly List<string> _heard = [];

    /// <summary>What to do in a hook, by the name that <see cref="Note"/> gets: "created", "start" and so on.</summary>
    public Dictionary<string, Action> In { get; } = [];

    /// <summary>Returns what all probes have written down since the last call, such as "a:created b:created", and forgets it.</summary>
    public static string Heard()
    {
        string heard = string.Join(' ', _heard);
        _heard.Clear();
        return heard;
    }

    /// <summary>Adds an object with a probe.</summary>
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

    // Tests call this by its name.
    private void Ring(string sound = "ring") => Note(sound);

    [WhenGameEnds]
    private static void Reset() => _heard.Clear();
}
