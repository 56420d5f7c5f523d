namespace Framework.Custom;

/// <summary>
/// Makes the short fishing rods of a room work. They catch fish in anybody's hand, and by themselves in a rod holder. Each single rod is a
/// <see cref="FishingRods"/>, in spite of that name.
/// </summary>
[Saved]
public class Talloway15FishingRod : RodKeeper
{
    public List<FishingRods> fishingRods = []; // all rods of this kind; found anew at each visit
    public Talloway15FishHandler? fishHandler; // only the save format asks for it
    public Talloway15FishMovement fishMovement = null!; // the fish that can be caught
    public KeyTag fishingRodKeyTag = null!; // marks the rods of this kind
    public SocketTag rodHolderSocketTag = null!; // marks rod holders
    public SocketTag[] handSocketTags = []; // mark people's right and left hands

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
        added.SubscribeToEvents();
        added.GoOnFishing();
    }

    /// <summary>One short fishing rod.</summary>
    [Saved]
    public class FishingRods(Draggable rod, Talloway15FishingRod handler)
        : Rod(rod, handler, rod.GetComponentBelow<Socket>(includeInactive: true))
    {
        public Draggable rodDraggable = rod; // only the save format asks for it

        /// <summary>The hook that takes the fish. It is a part of the bait: a socket somewhere below the bait's first child.</summary>
        protected override Socket? Hook => Bait?.Transform.Children.FirstOrDefault()?.GetComponentBelow<Socket>(includeInactive: true);

        /// <summary>Whether the rod is in a rod holder or in somebody's hand.</summary>
        protected override bool CanFishHere
        {
            get
            {
                if (Place is not { } place) return false;
                return place.HasTag(handler.rodHolderSocketTag) || place.HasTag(handler.handSocketTags);
            }
        }

        /// <summary>Goes on fishing, if the line was down when the room was saved.</summary>
        internal void GoOnFishing()
        {
            if (IsDown) DoFishing();
        }
    }
}
