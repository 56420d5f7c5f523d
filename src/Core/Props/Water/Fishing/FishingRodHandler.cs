using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// Makes the long fishing rods of a room work. They catch fish only at certain places: in a kayak, or on the edge of a pier. Each single
/// rod is a <see cref="FishingRods"/>, in spite of that name.
/// </summary>
[Saved]
public class FishingRodHandler : RodKeeper
{
    public List<FishingRods> fishingRods = []; // all rods of this kind; found anew at each visit
    public Talloway15FishHandler? fishHandler; // only the save format asks for it
    public Talloway15FishMovement fishMovement = null!; // the fish that can be caught
    public SocketTag fishSocketTag = null!; // the first tag of the hook, which takes the fish
    public SocketTag baitSocketTag = null!; // the first tag of the socket at the end of the line, which takes the bait
    public SocketTag[] handSocketTags = []; // only the save format asks for them
    public KeyTag fishingRodKeyTag = null!; // marks the rods of this kind
    public KeyTag kayakKeyTag = null!; // marks kayaks
    public KeyTag fishingPlaceKeyTag = null!; // marks everything that one can fish from, kayaks among them

    protected override KeyTag RodKind => fishingRodKeyTag;

    protected override Talloway15FishMovement School => fishMovement;

    protected override IReadOnlyList<Rod> Rods => fishingRods;

    protected override void Start()
    {
        base.Start();
        BeforeSave(() => fishingRods.ForEach(rod => rod.Pause()));
    }

    protected override void ForgetRods()
    {
        fishingRods.ForEach(rod => rod.UnSubscribeToEvents());
        fishingRods.Clear();
    }

    protected override void AddRod(Draggable rod)
    {
        var added = new FishingRods(rod, this);
        fishingRods.Add(added);
        added.SubscribeToEvents();
    }

    private static Socket? FindSocketBySocketTag(Transform owner, SocketTag tag) =>
        owner.GetComponentsBelow<Socket>(includeInactive: true).Find(socket => socket.tags is [{ } first, ..] && first == tag);

    /// <summary>One long fishing rod.</summary>
    [Saved]
    public class FishingRods(Draggable rod, FishingRodHandler handler)
        : Rod(rod, handler, FindSocketBySocketTag(rod.Transform, handler.baitSocketTag))
    {
        public Draggable rodDraggable = rod;
        [Saved] private Draggable? _kayak; // the last kayak in which the rod was used, even if the rod has left it

        protected override Socket? Hook => FindSocketBySocketTag(rodDraggable.Transform, handler.fishSocketTag);

        protected override bool CanFishHere => Place != null &&
            rodDraggable.GetComponentsAbove<DataHolderKeyTag>().Exists(place => place.ValueExists(handler.fishingPlaceKeyTag));

        protected override IEnumerable<Draggable> FindCarriers()
        {
            RememberKayak();
            IEnumerable<Draggable> carriers = base.FindCarriers();
            return _kayak == null ? carriers : carriers.Append(_kayak);
        }

        protected override void RodRopeExecuteEnd()
        {
            if (Hook is not { } hook)
            {
                Log.Information("Couldn't find fishSocket in BiteSocket from Rod");
                return;
            }
            bool hasBaitName = hook.GetComponent<DataHolderString>() is not null; // by which a fish knows whether it likes the bait
            if (hasBaitName) base.RodRopeExecuteEnd();
            else Log.Information("Couldn't find DataHolderString on FishSocket from BiteSocket");
        }

        private void RememberKayak()
        {
            Draggable? kayak = rodDraggable.GetComponentsAbove<Draggable>().FindLast(thing => thing.keyTag == handler.kayakKeyTag);
            if (kayak is not null) _kayak = kayak;
        }
    }
}
