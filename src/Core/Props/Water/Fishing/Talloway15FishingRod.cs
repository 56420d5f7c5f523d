namespace Framework.Custom;

/// <summary>The rods that fish in any hand, and by themselves in a rod holder.</summary>
[Saved]
public class Talloway15FishingRod : RodKeeper
{
    private const int HANDS = 2;

    public List<FishingRods> fishingRods = []; // found anew at each visit
    public Talloway15FishHandler? fishHandler; // only the save format asks for it
    public Talloway15FishMovement fishMovement = null!;
    public KeyTag fishingRodKeyTag = null!;
    public SocketTag rodHolderSocketTag = null!;
    public SocketTag[] handSocketTags = [];

    protected override KeyTag RodKind => fishingRodKeyTag;

    protected override Talloway15FishMovement School => fishMovement;

    protected override IReadOnlyList<Rod> Rods => fishingRods;

    protected override void ForgetRods()
    {
        fishingRods.ForEach(rod => rod.UnSubscribeToEvents());
        fishingRods.Clear();
    }

    protected override void AddRod(Draggable rod)
    {
        var added = new FishingRods(rod, this);
        fishingRods.Add(added);
        added.GoOn();
    }

    /// <summary>One of them.</summary>
    [Saved]
    public class FishingRods(Draggable rod, Talloway15FishingRod handler)
        : Rod(rod, handler, rod.GetComponentBelow<Socket>(includeInactive: true))
    {
        public Draggable rodDraggable = rod; // only the save format asks for it

        // A bait is a thing of its own, with a hook on it.
        protected override Socket? Hook => Bait?.Transform.Children.FirstOrDefault()?.GetComponentBelow<Socket>(includeInactive: true);

        protected override bool CanFishHere =>
            Place is { } place && (place.HasTag(handler.rodHolderSocketTag) || place.HasTag([.. handler.handSocketTags.Take(HANDS)]));

        /// <summary>The room was left with the line down.</summary>
        internal void GoOn()
        {
            if (IsDown) DoFishing();
        }
    }
}
