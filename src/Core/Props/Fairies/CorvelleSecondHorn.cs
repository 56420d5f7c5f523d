using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A horn that sheds fireflies while it is carried, in the colour of the gem that lies in it.</summary>
[Saved]
public class CorvelleSecondHorn : Prop
{
    /// <summary>The word that the horn itself carries.</summary>
    public const string hornData = "hornCampsite";

    private const string GEM = "Gem";

    public List<ParticleSystemEntity> fireflies = [];
    public bool particleStartedPlaying;

    private DraggableSocketHandler? hornSocketHandler;

    protected override void Start()
    {
        Draggable? hornDraggable = null;
        foreach (DataHolderString word in GetComponentsBelow<DataHolderString>())
        {
            if (word.ValueExists(hornData))
            {
                hornDraggable = word.GetComponent<Draggable>();
                hornSocketHandler = word.GetComponent<DraggableSocketHandler>();
            }
        }
        WhenCarried(hornDraggable, HornDraggable_onPointerDrag);
        WhenReleased(hornDraggable, HornDraggable_onPointerUp);
    }

    public bool HasAGemInside() => FindGem() is not null;

    /// <summary>White without a gem.</summary>
    public Color GetGemColor() => FindGem()?.GetComponent<DataHolderColor>()?.GetValue() ?? Color.White;

    private void HornDraggable_onPointerDrag()
    {
        if (particleStartedPlaying || hornSocketHandler is null) return;
        particleStartedPlaying = true;
        if (hornSocketHandler.GetComponentBelow<DataHolderColor>() is { } gem) StartParticles(gem.GetValue(0));
    }

    private void HornDraggable_onPointerUp()
    {
        if (!particleStartedPlaying) return;
        particleStartedPlaying = false;
        StopParticles();
    }

    private void StartParticles(Color color)
    {
        foreach (ParticleSystemEntity swarm in fireflies)
        {
            swarm.Play();
            swarm.ChangeColor(color);
        }
    }

    private void StopParticles()
    {
        foreach (ParticleSystemEntity swarm in fireflies) swarm.Stop();
    }

    // The horn has a word of its own.
    private DataHolderString? FindGem() => hornSocketHandler?.GetComponentsBelow<DataHolderString>()
        .Find(word => word.GameObject != hornSocketHandler.GameObject && word.ValueExists(GEM, contains: true));
}
