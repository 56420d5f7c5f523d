namespace Content;

/// <summary>
/// Lets toys get dirty and come clean, and makes sponges, soaps and brushes of others. A tool sends a key such as "wash" to each thing that
/// it is rubbed over, and the thing reacts to the keys that it knows.
/// </summary>
/// <remarks>
/// A thing notices tools by its skin, a zone that is a little larger than the thing. The components on the skin know the keys. Tools are in
/// Washing.Tools.cs, and water is in Washing.Water.cs.
/// </remarks>
public static partial class Washing
{
    /// <summary>The key that soap sends. It cleans most things as "wash" does, but makes a horse foamy.</summary>
    internal const string LATHER = "lather";

    private const string WASH = WashingMachine.CLEANING_KEY;
    private const string SOIL = "soil";
    private const string TICKLE = "tickle";
    private const string WATER = "water";

    private const string SKIN = "Skin"; // the name of the object with the zone

    // Units by which the skin is larger on each side. If the thing covered all of its skin, no tool would reach that.
    private const float SKIN_MARGIN = 0.1f;

    private static readonly string[] _cleaningKeys = [WASH, LATHER];

    /// <summary>The tag by which the skin of a thing notices a brush, a comb, a feather or a sponge.</summary>
    internal static readonly Asset<SocketTag> Rubbing = SocketTagValues.DefineTag("RUBBING");

    extension(Toy toy)
    {
        /// <summary>Lets the toy get dirty, and come clean again.</summary>
        /// <param name="dirty">The picture that covers the toy while it is dirty.</param>
        public Toy GetsDirty(Picture dirty, bool isDirty = false)
        {
            toy.AddDirtSwitch(isDirty).Shows(toy.Look.Put(dirty)).TurnedOn.Wobbles(toy.Look);
            return toy;
        }

        /// <summary>Adds a switch that is on while the toy is dirty, for a toy that shows its dirt in a way of its own.</summary>
        /// <param name="by">The key that makes the toy dirty.</param>
        internal Switch AddDirtSwitch(bool isDirty = false, string by = SOIL) => toy.Root.DirtWithin(toy.SkinBox, isDirty, by);

        /// <summary>
        /// A brush, a comb or a feather is rubbed over the toy. If the toy can also get dirty, call <see cref="AddDirtSwitch"/> first: that
        /// always adds a skin, while this uses the one that is there.
        /// </summary>
        internal Moment Tickled => toy.Root.TickledWithin(toy.SkinBox);

        /// <summary>Makes an animal that likes to be brushed all over. Other animals like it only at their heads.</summary>
        public Toy LikesBrushing()
        {
            toy.Tickled.Wobbles(toy.Look).PuffsFromTop(Puff.Hearts);
            return toy;
        }

        /// <summary>Makes the toy vanish for good when it is washed, such as paint on a face.</summary>
        /// <param name="y">The middle of the toy, from its pivot.</param>
        public Toy WashesOff(float y = 0)
        {
            Draggable thing = toy.Draggable;
            toy.Root.WhenWashed(SKIN, 0, y).Event.WireCall(() => thing.DestroyMe(forever: true));
            return toy.NeverComesBack();
        }

        private Rect SkinBox => new(toy.Outline.Min - new Vector2(SKIN_MARGIN), toy.Outline.Size + new Vector2(2 * SKIN_MARGIN));
    }

    /// <summary>Adds a switch that is on while this piece is dirty.</summary>
    /// <param name="reach">The box within which dirt is rubbed on and off, in units from the pivot.</param>
    /// <param name="by">The key that makes the piece dirty.</param>
    internal static Switch DirtWithin(this Piece piece, Rect reach, bool isDirty, string by = SOIL)
    {
        Switch dirt = piece.AddHoverZone(SKIN, reach, Rubbing).AddSwitch(isDirty);
        dirt.TurnedOn.Sounds(Sounds.Water.Squirt);
        dirt.TurnedOff.Sounds(Sounds.Magic.Sparkle).Puffs(Puff.Sparkles, 0, -20);
        IEnumerable<string> cleaningKeys = _cleaningKeys.Where(key => key != by);
        dirt.State.GameObject.AddComponent<ActionReaction>().receivers =
        [
            .. cleaningKeys.Select(key => Messages.Reaction(key, dirt.State.Revert, Switch.IsOn.Yes)),
            Messages.Reaction(by, dirt.State.Execute, Switch.IsOn.No),
        ];
        return dirt;
    }

    /// <summary>A brush, a comb or a feather is rubbed over this animal.</summary>
    /// <param name="reach">The box that feels it, in units from the pivot. It isn't needed if the animal has a skin already.</param>
    internal static Moment TickledWithin(this Piece animal, Rect reach)
    {
        Piece? present = animal.Parts.FirstOrDefault(part => part.GameObject.Name == SKIN);
        Piece skin = present ?? animal.AddHoverZone(SKIN, reach, Rubbing);
        return skin.Hears(TICKLE) with { Owner = animal, Body = animal }; // the animal answers, and not its skin
    }

    /// <summary>Adds a spot that is washed by a sponge, a soap or a spray.</summary>
    /// <returns>The moment at which that happens.</returns>
    internal static Moment WhenWashed(this Piece dirty, string name, float x, float y)
    {
        const float SPOT_SIZE = 90; // pixels

        Holder spot = dirty.AddHoverZone(name, Board.Box(0, 0, SPOT_SIZE, SPOT_SIZE), Rubbing, x, y);
        var washed = new FrameworkEventTransform();
        spot.Add<ActionReaction>().receivers =
            [.. _cleaningKeys.Select(key => new ActionReaction.Module { key = key, events = washed })];
        return spot.When(washed).Sounds(Sounds.Magic.Sparkle).Puffs(Puff.Bubbles);
    }
}
