using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// Fishes with all rods of a kind: a baited line goes down, before long a fish that likes the bait comes to the hook, and both
/// come up.
/// </summary>
public abstract partial class RodKeeper : Prop
{
    protected abstract KeyTag RodKind { get; }

    protected abstract Talloway15FishMovement School { get; }

    protected abstract IReadOnlyList<Rod> Rods { get; }

    protected override void Start()
    {
        WhenLoaded(() => StartRoutine(GetFishingRods(roomLoad: true)));
        WhenSomebodyComes(_ => StartRoutine(GetFishingRods(roomLoad: false))); // with a rod in hand
    }

    /// <summary>Also those in closed boxes, which will be taken out one day.</summary>
    public IEnumerator GetFishingRods(bool roomLoad)
    {
        if (roomLoad) ForgetRods();
        yield return Wait.EndOfFrame;
        foreach (Draggable thing in Scenes.FindComponents<Draggable>(includeInactive: true))
        {
            if (thing.GetComponent<DataHolderKeyTag>()?.ValueExists(RodKind) == true && !Rods.Any(rod => rod.Is(thing))) AddRod(thing);
        }
    }

    protected abstract void ForgetRods();

    protected abstract void AddRod(Draggable rod);
}
