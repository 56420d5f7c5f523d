using Framework.Extensions;

namespace Framework.Custom;

/// <summary>The rods with which one fishes from certain places: out of a kayak, from the edge of a pier.</summary>
[Saved]
public class FishingRodHandler : RodKeeper
{
    public List<FishingRods> fishingRods = []; // found anew at each visit
    public Talloway15FishHandler? fishHandler; // only the save format asks for it
    public Talloway15FishMovement fishMovement = null!;
    // The first tags of the two sockets on a line.
    public SocketTag fishSocketTag = null!;
    public SocketTag baitSocketTag = null!;
    public SocketTag[] handSocketTags = []; // only the save format asks for them
    public KeyTag fishingRodKeyTag = null!;
    public KeyTag kayakKeyTag = null!;
    public KeyTag fishingPlaceKeyTag = null!; // held by whatever one can fish from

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

    protected override void AddRod(Draggable rod) => fishingRods.Add(new FishingRods(rod, this));

    private static Socket? FindSocketBySocketTag(Transform owner, SocketTag tag) =>
        owner.GetComponentsBelow<Socket>(includeInactive: true).Find(socket => socket.tags is [{ } first, ..] && first == tag);

    /// <summary>One of them.</summary>
    [Saved]
    public class FishingRods(Draggable rod, FishingRodHandler handler)
        : Rod(rod, handler, FindSocketBySocketTag(rod.Transform, handler.baitSocketTag))
    {
        public Draggable rodDraggable = rod;
        [Saved] private Draggable? _kayak; // in which it was last seen

        protected override Socket? Hook => FindSocketBySocketTag(rodDraggable.Transform, handler.fishSocketTag);

        protected override bool CanFishHere => Place != null &&
            rodDraggable.GetComponentsAbove<DataHolderKeyTag>().Exists(place => place.ValueExists(handler.fishingPlaceKeyTag));

        protected override IEnumerable<Draggable> Company
        {
            get
            {
                _kayak = rodDraggable.GetComponentsAbove<Draggable>().FindLast(thing => thing.keyTag == handler.kayakKeyTag) ?? _kayak;
                return _kayak == null ? base.Company : base.Company.Append(_kayak);
            }
        }

        protected override void RodRopeExecuteEnd()
        {
            if (Hook is not { } hook) Log.Information("Couldn't find fishSocket in BiteSocket from Rod");
            else if (hook.GetComponent<DataHolderString>() is null)
                Log.Information("Couldn't find DataHolderString on FishSocket from BiteSocket");
            else base.RodRopeExecuteEnd();
        }
    }
}
