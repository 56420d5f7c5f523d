using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A horn with a place for a gem. While a finger carries it, fireflies in the colour of the gem swarm out of it.</summary>
[Saved]
public class CorvelleSecondHorn : Prop
{
    /// <summary>
    /// The word in the <see cref="DataHolderString"/> of the object that can be carried, by which this component finds it.
    /// </summary>
    public const string hornData = "hornCampsite";

    private const string GEM = "Gem"; // a part of the word of each gem

    public List<ParticleSystemEntity> fireflies = [];
    public bool particleStartedPlaying; // whether a finger carries the horn, also if there is no gem and nothing plays

    private DraggableSocketHandler? _horn;

    protected override void Start()
    {
        foreach (DataHolderString word in GetComponentsBelow<DataHolderString>())
        {
            if (word.ValueExists(hornData)) _horn = word.GetComponent<DraggableSocketHandler>();
        }
        Draggable? body = _horn?.GetComponent<Draggable>();
        WhileCarried(body, StartFireflies);
        WhenReleased(body, StopFireflies);
    }

    public bool HasAGemInside() => FindGem() is not null;

    /// <summary>Returns the colour of the gem in the horn, or white without a gem.</summary>
    public Color GetGemColor() => FindGem()?.GetComponent<DataHolderColor>()?.GetValue() ?? Color.White;

    private void StartFireflies()
    {
        if (particleStartedPlaying || _horn is null) return;
        particleStartedPlaying = true;
        if (!HasAGemInside()) return;
        Color color = GetGemColor();
        foreach (ParticleSystemEntity swarm in fireflies)
        {
            swarm.Play();
            swarm.ChangeColor(color);
        }
    }

    private void StopFireflies()
    {
        if (!particleStartedPlaying) return;
        particleStartedPlaying = false;
        foreach (ParticleSystemEntity swarm in fireflies) swarm.Stop();
    }

    /// <summary>Finds the word of the gem in the horn. The horn has a word of its own, which doesn't count.</summary>
    private DataHolderString? FindGem() => _horn?.GetComponentsBelow<DataHolderString>()
        .Find(word => word.GameObject != _horn.GameObject && word.ValueExists(GEM, contains: true));
}
