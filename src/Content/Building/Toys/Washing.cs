namespace Content;

/// <summary>Lets toys get dirty and come clean, and makes sponges, soaps and brushes of others.</summary>
/// <remarks>
/// Things and tools only know each other by keys, such as "wash":
/// <list type="bullet">
/// <item>Each thing that can be rubbed has a skin, a zone that is a little larger than the thing.</item>
/// <item>A tool sends its key to each skin over which it is held. Tools are in Washing.Tools.cs.</item>
/// <item>Water sends keys to the things in it. Water is in Washing.Water.cs.</item>
/// <item>An <see cref="ActionReaction"/> on the skin, or on a part of it, lists the keys that the thing answers, and how.</item>
/// </list>
/// </remarks>
public static partial class Washing
{
    /// <summary>The key that soap sends. It cleans most things as "wash" does, but makes a horse foamy.</summary>
    internal const string LATHER = "lather";

    private const string WASH = WashingMachine.CLEANING_KEY;
    private const string SOIL = "soil";
    private const string TICKLE = "tickle";
    private const string WATER = "water";

    private const string SKIN = "Skin"; // the name of the skin's object

    // Units by which the skin is larger than the thing on each side. If the thing covered all of its skin, no tool would reach the skin.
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

        /// <summary>A brush, a comb or a feather is rubbed over the toy.</summary>
        internal Moment Tickled() => toy.Root.TickledWithin(toy.SkinBox);

        /// <summary>Makes an animal that likes to be brushed all over. Other animals like it only at their heads.</summary>
        public Toy LikesBrushing()
        {
            toy.Tickled().Wobbles(toy.Look).PuffsFromTop(Puff.Hearts);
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

    /// <summary>Adds a switch that is on while this piece is dirty. For a whole toy, there is <see cref="AddDirtSwitch"/>.</summary>
    /// <param name="reach">The box within which dirt is rubbed on and off, in units from the pivot.</param>
    /// <param name="by">The key that makes the piece dirty.</param>
    internal static Switch DirtWithin(this Piece piece, Rect reach, bool isDirty, string by = SOIL)
    {
        Switch dirt = piece.GetOrAddSkin(reach).AddSwitch(isDirty);
        dirt.TurnedOn.Sounds(Sounds.Water.Squirt);
        dirt.TurnedOff.Sounds(Sounds.Magic.Sparkle).Puffs(Puff.Sparkles, 0, -20);
        IEnumerable<string> cleaningKeys = _cleaningKeys.Where(key => key != by); // soap makes a horse foamy, so it can't clean it too
        dirt.State.GameObject.AddComponent<ActionReaction>().receivers =
        [
            .. cleaningKeys.Select(key => Messages.Reaction(key, dirt.State.Revert, Switch.IsOn.Yes)),
            Messages.Reaction(by, dirt.State.Execute, Switch.IsOn.No),
        ];
        return dirt;
    }

    /// <summary>A brush, a comb or a feather is rubbed over this animal. If it is a toy, <see cref="Tickled"/> knows the box.</summary>
    /// <param name="reach">The box that feels the brush, in units from the pivot.</param>
    internal static Moment TickledWithin(this Piece animal, Rect reach) =>
        animal.GetOrAddSkin(reach).Hears(TICKLE) with { Owner = animal, Body = animal }; // the animal answers, and not its skin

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

    /// <summary>Finds the skin of a piece. If there is none yet, adds one.</summary>
    /// <param name="reach">The box of a new skin, in units from the pivot. A skin that is there already keeps its own.</param>
    private static Piece GetOrAddSkin(this Piece piece, Rect reach) =>
        piece.Parts.FirstOrDefault(part => part.GameObject.Name == SKIN) ?? piece.AddHoverZone(SKIN, reach, Rubbing);
}
