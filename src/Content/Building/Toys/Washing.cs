using Content.Cooking;

namespace Content;

/// <summary>
/// Lets toys get dirty and come clean, and makes sponges, soaps and brushes of others. A tool sends a key such as "wash" to each thing that
/// it is rubbed over, and the thing reacts to the keys that it knows.
/// </summary>
public static partial class Washing
{
    /// <summary>The key that soap sends. It cleans most things as "wash" does, but makes a horse foamy.</summary>
    internal const string LATHER = "lather";

    private const string WASH = WashingMachine.CLEANING_KEY;
    private const string SOIL = "soil";
    private const string TICKLE = "tickle";
    private const string WATER = "water";

    private const string SKIN = "Skin"; // the name of the zone around a thing that notices tools
    private const float SKIN_MARGIN = 0.1f; // units by which the zone is larger than the thing, which would otherwise cover all of it
    private const float FOAM_SECONDS = 5;
    private const float SECONDS_TO_DRIP = 0.6f;
    private const float DRIPPING_ANGLE = -60; // degrees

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
        /// A brush, a comb or a feather is rubbed over the toy. If the toy can also get dirty, call <see cref="AddDirtSwitch"/> first.
        /// </summary>
        internal Moment Tickled => toy.Root.TickledWithin(toy.SkinBox);

        /// <summary>Makes an animal that likes to be brushed all over, while others do only at their heads.</summary>
        public Toy LikesBrushing()
        {
            toy.Tickled.Wobbles(toy.Look).PuffsFromTop(Puff.Hearts);
            return toy;
        }

        /// <summary>Makes the toy a sponge: it washes whatever it is rubbed over, and foams.</summary>
        /// <param name="foaming">The picture of foam that covers the sponge for a while after it has washed something.</param>
        public Toy BecomesSponge(Picture foaming)
        {
            Switch foam = toy.Root.AddSwitch().Shows(toy.Look.Put(foaming));
            foam.TurnedOn.Sounds(Sounds.House.Scrub).Puffs(Puff.Bubbles, 0, -30);
            foam.TurnsOffAfter(FOAM_SECONDS);
            toy.Rubs(WASH).senders = [Reaction(WASH, foam.State.Execute)];
            return toy;
        }

        /// <summary>Makes the toy wash whatever it is rubbed over, without foam.</summary>
        public Toy Wipes()
        {
            toy.Rubs(WASH);
            return toy;
        }

        /// <summary>Makes the toy a soap: it washes whatever it is rubbed over, but makes horses foamy until they are rinsed.</summary>
        public Toy BecomesSoap()
        {
            toy.Rubs(LATHER);
            return toy;
        }

        /// <summary>Makes the toy tickle animals that it is rubbed over.</summary>
        public Toy Tickles()
        {
            toy.Rubs(TICKLE);
            return toy;
        }

        /// <summary>Makes the toy soil whatever it touches, while a switch is on.</summary>
        public Toy Soils(Switch whileOn)
        {
            whileOn.Enables(toy.Rubs(SOIL));
            return toy;
        }

        /// <summary>
        /// Makes the toy tilt and drip, so that it soils whatever it is held over for a moment. It doesn't drip while it is only carried
        /// past.
        /// </summary>
        public Toy Drips()
        {
            ActionReaction soiling = toy.Root.Add<ActionReaction>();
            DynamicGetComponent skin = toy.Root.AddFinder<Transform>();
            DraggableActionTransformRotation tilt = toy.TiltsAt(Rubbing, DRIPPING_ANGLE);
            tilt.property.duration = SECONDS_TO_DRIP;
            tilt.SendDynamicTarget.WireCall(below => skin.SetTarget(below));
            tilt.rotation.ExecuteEnded = new();
            tilt.rotation.ExecuteEnded.WireCall(
                () => soiling.SendReaction(skin.Supplied<Transform>(), SOIL, strictKeyCheck: true, nthParent: 0));
            toy.Root.BeforeSave().Event.WireCall(() => skin.SetTarget(skin.Transform)); // no save file may refer to things in another
            return toy;
        }

        /// <summary>Makes the toy vanish for good when it is washed, such as paint on a face.</summary>
        /// <param name="y">The middle of the toy, from its pivot.</param>
        public Toy WashesOff(float y = 0)
        {
            Draggable thing = toy.Draggable;
            toy.Root.WhenWashed("Skin", 0, y).Event.WireCall(() => thing.DestroyMe(forever: true));
            return toy.NeverComesBack();
        }

        /// <summary>
        /// Makes a watering can of a toy that tilts over lures: it waters whatever the lure belongs to. Call
        /// <see cref="Meetings.TiltsOverLure"/> first.
        /// </summary>
        public Toy Waters()
        {
            ActionReaction water = toy.Root.Add<ActionReaction>();
            toy.GameObject.GetRequiredComponent<DraggableInteractionsCustomizer>()
                .started.WireCall(lure => water.SendReaction(lure, WATER, strictKeyCheck: true, nthParent: 0));
            return toy;
        }

        /// <summary>
        /// Makes the toy a bucket, which carries things. It fills with water when it is dipped into water or sprayed, and a tap empties it.
        /// </summary>
        /// <param name="water">The water in the bucket, behind its front.</param>
        /// <param name="bottom">The y at which things stand in the bucket, from its pivot.</param>
        public Toy BecomesBucket(Picture water, Picture front, float bottom)
        {
            Switch full = toy.AddLoadSwitch(toy.Look.Put(water));
            full.TurnedOff.Sounds(Sounds.Water.Splash).Puffs(Puff.Drops, 0, -60);
            full.State.GameObject.AddComponent<ActionReaction>().receivers = [Reaction(WASH, full.State.Execute, Switch.IsOn.No)];
            Rect surface = water.DrawnArea;
            toy.Look.TakesDrinks(-Board.Pixels(surface.Center.Y), Board.Pixels(surface.Width), emptied: toy.Tapped);
            toy.Carries(front, bottom, capacity: 2);
            full.Washes(toy.Inside, toy.Inside.Received);
            full.Enables(toy.Inside.Received.Sender(WATER, toy.Inside)); // a cup that is dipped into the bucket comes out full
            return toy;
        }

        /// <summary>Makes an empty vessel fill with water when it is dipped into water or sprayed.</summary>
        internal void FillsWithWater(LiquidItem vessel)
        {
            ActionReaction.Module filling = Reaction(WATER, vessel.StartAutoFill, When.LiquidEmpty.OfSource.Yes);
            filling.events!.WireCall(() => vessel.ChangeColor(Drinks.Water));
            toy.Root.Add<ActionReaction>().receivers = [filling];
        }

        /// <summary>Adds a switch that is on while the toy is loaded, for instance with water. A tap turns it off.</summary>
        /// <param name="shown">The part of the toy's look that shows the load.</param>
        internal Switch AddLoadSwitch(Piece shown)
        {
            Switch full = toy.Root.AddSwitch().Shows(shown);
            toy.Tapped.Does(full.AddIdempotentAction().Revert);
            return full;
        }

        private Rect SkinBox => new(toy.Outline.Min - new Vector2(SKIN_MARGIN), toy.Outline.Size + new Vector2(2 * SKIN_MARGIN));

        /// <summary>Makes the toy send a key to each skin that it comes over.</summary>
        private ActionReaction Rubs(string key)
        {
            ActionReaction reaction = toy.Root.Add<ActionReaction>();
            toy.NoticedBy(Rubbing);
            toy.Handler.SendEnterExitTarget.WireCall(skin => reaction.SendReaction(skin, key, strictKeyCheck: true, nthParent: 0));
            return reaction;
        }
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
            .. cleaningKeys.Select(key => Reaction(key, dirt.State.Revert, Switch.IsOn.Yes)),
            Reaction(by, dirt.State.Execute, Switch.IsOn.No),
        ];
        return dirt;
    }

    /// <summary>A brush, a comb or a feather is rubbed over this animal.</summary>
    /// <param name="reach">The box that feels it, in units from the pivot. It isn't needed if the animal has a skin already.</param>
    internal static Moment TickledWithin(this Piece animal, Rect reach)
    {
        Piece skin = animal.Parts.FirstOrDefault(part => part.GameObject.Name == SKIN) ?? animal.AddHoverZone(SKIN, reach, Rubbing);
        return skin.Hears(TICKLE) with { Owner = animal, Body = animal };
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

    private static ActionReaction.Module Reaction(string key, Action answer, RawConditions.Block? onlyIf = null) =>
        new() { key = key, conditions = onlyIf, events = new FrameworkEventTransform().Wire(answer) };
}
