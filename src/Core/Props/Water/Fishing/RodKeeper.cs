using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// Finds all fishing rods of one kind in a place with fish, and makes them work: a line with a bait goes down, a fish that likes the bait
/// comes to the hook, and the line comes up with it.
/// </summary>
public abstract partial class RodKeeper : Prop
{
    /// <summary>Marks the rods of this kind.</summary>
    protected abstract KeyTag RodKind { get; }

    /// <summary>The fish that can be caught.</summary>
    protected abstract Talloway15FishMovement School { get; }

    protected abstract IReadOnlyList<Rod> Rods { get; }

    protected override void Start()
    {
        WhenLoaded(() => StartRoutine(GetFishingRods(roomLoad: true)));
        WhenPulledFromStrip(_ => StartRoutine(GetFishingRods(roomLoad: false))); // a newcomer may bring a rod
    }

    /// <summary>Finds all rods that are not known yet, also in closed boxes, because a child may take them out later.</summary>
    /// <param name="roomLoad">Whether to forget all known rods first.</param>
    public IEnumerator GetFishingRods(bool roomLoad)
    {
        if (roomLoad) ForgetRods();
        yield return Wait.EndOfFrame;
        foreach (Draggable thing in Scenes.FindComponents<Draggable>(includeInactive: true))
        {
            bool isRod = thing.GetComponent<DataHolderKeyTag>()?.ValueExists(RodKind) == true;
            if (isRod && !Rods.Any(rod => rod.Is(thing))) AddRod(thing);
        }
    }

    protected abstract void ForgetRods();

    /// <summary>Adds a rod to <see cref="Rods"/>, and makes it work.</summary>
    protected abstract void AddRod(Draggable rod);
}
