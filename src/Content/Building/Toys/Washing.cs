using Content.Cooking;

namespace Content;

/// <summary>Toys that get dirty, and those that wash or soil them when they are rubbed over them.</summary>
public static class Washing
{
    internal const string LATHER = "lather";

    private const string WASH = WashingMachine.WASH;
    private const string SOIL = "soil";
    private const string TICKLE = "tickle";
    private const string WATER = "water";
    private const string SKIN = "Skin";
    private const float FOAMS_FOR = 5; // seconds
    private const float DRIPS_AFTER = 0.6f; // seconds
    private const float DRIPS_AT = -60; // degrees
    private const float MARGIN = 0.1f; // units: a zone wholly behind its toy would notice nothing

    private static readonly string[] _cleans = [WASH, LATHER];

    /// <summary>Of what feels a brush, a comb, a feather or a sponge.</summary>
    internal static readonly Asset<SocketTag> Rubbing = SocketTagValues.DefineTag("RUBBING");

    extension(Toy toy)
    {
        /// <param name="dirty">Covers its picture while it is dirty.</param>
        public Toy GetsDirty(Picture dirty, bool isDirty = false)
        {
            toy.Dirt(isDirty).Shows(toy.Look.Put(dirty)).TurnedOn.Wobbles(toy.Look);
            return toy;
        }

        /// <summary>Its state of being dirty, for a toy that shows that in a way of its own.</summary>
        /// <param name="by">What makes it so.</param>
        internal Switch Dirt(bool isDirty = false, string by = SOIL) => toy.Root.DirtWithin(toy.WithinReach, isDirty, by);

        /// <summary>A brush, a comb or a feather is rubbed over it. Said after its <see cref="Dirt"/>, if it has any.</summary>
        internal Moment Tickled => toy.Root.TickledWithin(toy.WithinReach);

        /// <summary>It is an animal that likes that all over, and not only at its head as all do.</summary>
        public Toy LikesBrushing()
        {
            toy.Tickled.Wobbles(toy.Look).PuffsOver(Puff.Hearts);
            return toy;
        }

        /// <param name="foaming">Covers its picture for a while after it has washed something.</param>
        public Toy Washes(Picture foaming)
        {
            Switch foam = toy.Root.Switch().Shows(toy.Look.Put(foaming));
            foam.TurnedOn.Sounds(Sounds.House.Scrub).Puffs(Puff.Bubbles, 0, -30);
            foam.Lasts(FOAMS_FOR);
            toy.Rubs(WASH).senders = [Reaction(WASH, foam.State.Execute)];
            return toy;
        }

        /// <summary>The same without foam.</summary>
        public Toy Wipes()
        {
            toy.Rubs(WASH);
            return toy;
        }

        /// <summary>It soils whatever it touches, while that is on.</summary>
        public Toy Soils(Switch whileOn)
        {
            whileOn.Enables(toy.Rubs(SOIL));
            return toy;
        }

        /// <summary>It soils what it is held over for a moment, and nothing that it is carried past.</summary>
        public Toy Drips()
        {
            ActionReaction soiling = toy.Root.Add<ActionReaction>();
            DynamicGetComponent skin = toy.Root.Finder<Transform>();
            DraggableActionTransformRotation tilt = toy.TiltsAt(Rubbing, DRIPS_AT);
            tilt.property.duration = DRIPS_AFTER;
            tilt.SendDynamicTarget.WireCall(place => skin.SetTarget(place));
            (tilt.rotation.ExecuteEnded = new()).WireCall(
                () => soiling.SendReaction(skin.Supplied<Transform>(), SOIL, strictKeyCheck: true, nthParent: 0));
            toy.Root.BeforeSave().Event.WireCall(() => skin.SetTarget(skin.Transform)); // no file may point into another's
            return toy;
        }

        /// <summary>Once washed, it is gone for good.</summary>
        /// <param name="y">Its middle.</param>
        public Toy WashesOff(float y = 0)
        {
            Draggable thing = toy.Draggable;
            toy.Root.WhenWashed("Skin", 0, y).Event.WireCall(() => thing.DestroyMe(forever: true));
            return toy.MadeOnce();
        }

        /// <summary>It makes horses foamy until they are rinsed, and washes all else.</summary>
        public Toy Lathers()
        {
            toy.Rubs(LATHER);
            return toy;
        }

        /// <summary>Held over the lure that it reacts to, it waters what that belongs to.</summary>
        public Toy Waters()
        {
            ActionReaction water = toy.Root.Add<ActionReaction>();
            toy.GameObject.GetRequiredComponent<DraggableInteractionsCustomizer>()
                .started.WireCall(lure => water.SendReaction(lure, WATER, strictKeyCheck: true, nthParent: 0));
            return toy;
        }

        /// <summary>
        /// It is a bucket that carries things behind this front. Dipped or sprayed, it is full of water, until a tap tips that out.
        /// </summary>
        /// <param name="bottom">The y, from its pivot, at which things stand in it.</param>
        public Toy Scoops(Picture water, Picture front, float bottom)
        {
            Switch full = toy.Load(toy.Look.Put(water));
            full.TurnedOff.Sounds(Sounds.Water.Splash).Puffs(Puff.Drops, 0, -60);
            full.State.GameObject.AddComponent<ActionReaction>().receivers = [Reaction(WASH, full.State.Execute, Switch.IsOn.No)];
            Rect surface = water.DrawnArea;
            toy.Look.TakesDrinks(-Board.Pixels(surface.Center.Y), Board.Pixels(surface.Width), emptied: toy.Tapped);
            toy.Carries(front, bottom, capacity: 2);
            full.Washes(toy.Inside, toy.Inside.Received);
            full.Enables(toy.Inside.Received.Sender(WATER, toy.Inside)); // a cup that is dipped into it comes out full
            return toy;
        }

        /// <summary>Dipped or sprayed, it is full of water, if it was empty.</summary>
        internal void FillsWithWater(LiquidItem vessel)
        {
            ActionReaction.Module filling = Reaction(WATER, vessel.StartAutoFill, When.LiquidEmpty.OfSource.Yes);
            filling.events!.WireCall(() => vessel.ChangeColor(Drinks.Water));
            toy.Root.Add<ActionReaction>().receivers = [filling];
        }

        /// <summary>On while it has that in or on it, until a tap tips it out.</summary>
        internal Switch Load(Piece shown)
        {
            Switch full = toy.Root.Switch().Shows(shown);
            toy.Tapped.Does(full.OnlyChanges().Revert);
            return full;
        }

        /// <summary>Rubbed over an animal, it tickles that.</summary>
        public Toy Tickles()
        {
            toy.Rubs(TICKLE);
            return toy;
        }

        private Rect WithinReach => new(toy.Outline.Min - new Vector2(MARGIN), toy.Outline.Size + new Vector2(2 * MARGIN));

        private ActionReaction Rubs(string key)
        {
            ActionReaction reaction = toy.Root.Add<ActionReaction>();
            toy.HoversOver(Rubbing);
            toy.Handler.SendEnterExitTarget.WireCall(skin => reaction.SendReaction(skin, key, strictKeyCheck: true, nthParent: 0));
            return reaction;
        }
    }

    /// <summary>Gives furniture a state of being dirty, which is rubbed off and on within that box, in units from its pivot.</summary>
    internal static Switch DirtWithin(this Piece piece, Rect reach, bool isDirty, string by = SOIL)
    {
        Switch dirt = piece.Feeler(SKIN, reach, Rubbing).Switch(isDirty);
        dirt.TurnedOn.Sounds(Sounds.Water.Squirt);
        dirt.TurnedOff.Sounds(Sounds.Magic.Sparkle).Puffs(Puff.Sparkles, 0, -20);
        dirt.State.GameObject.AddComponent<ActionReaction>().receivers =
        [
            .. _cleans.Where(key => key != by).Select(key => Reaction(key, dirt.State.Revert, Switch.IsOn.Yes)),
            Reaction(by, dirt.State.Execute, Switch.IsOn.No),
        ];
        return dirt;
    }

    /// <summary>A brush, a comb or a feather is rubbed over that box, in units from its pivot.</summary>
    internal static Moment TickledWithin(this Piece animal, Rect reach)
    {
        Piece skin = animal.Parts.FirstOrDefault(part => part.GameObject.Name == SKIN) ?? animal.Feeler(SKIN, reach, Rubbing);
        return skin.Hears(TICKLE) with { Owner = animal, Body = animal };
    }

    /// <summary>It holds water: whatever comes into it splashes, and comes clean.</summary>
    public static Holder Bathes(this Holder water)
    {
        water.Sounding(Sounds.Water.Splash).Received.Washes(water).Sends(WATER, water);
        return water;
    }

    /// <summary>The same of water on which things land.</summary>
    public static Surface Bathes(this Surface water)
    {
        water.MadeOf(Grounds.Water).Landed.Washes(water).Sends(WATER, water);
        return water;
    }

    extension(Moment moment)
    {
        /// <summary>Whatever is dirty there comes clean.</summary>
        public Moment Washes(ToyHolder holder) => moment.Sends(WASH, holder);

        /// <summary>Whatever is clean in that holder gets dirty.</summary>
        public Moment Soils(Holder holder) => moment.Sends(SOIL, holder);

        private Moment Sends(string key, ToyHolder holder)
        {
            moment.Sender(key, holder);
            return moment;
        }

        private ActionReaction Sender(string key, ToyHolder holder)
        {
            ActionReaction sender = moment.Owner.Add<ActionReaction>();
            Transform held = holder.Transform;
            moment.Event.WireCall(() => sender.SendReaction(held, key, strictKeyCheck: true, nthParent: 0));
            return sender;
        }
    }

    /// <summary>While it is on, there is water in that holder: what lies there comes clean, and what comes there.</summary>
    internal static void Washes(this Switch water, ToyHolder holder, Moment received)
    {
        water.TurnedOn.Washes(holder);
        water.Enables(received.Sender(WASH, holder));
    }

    /// <summary>Whoever comes there is washed, if dirty, and watered, if a plant.</summary>
    public static void AreSprayed(this TriggerEvents.Module visitors, Piece by)
    {
        ActionReaction water = by.Add<ActionReaction>();
        visitors.enterSendTarget.WireCall(visitor => water.SendReaction(visitor, WASH, strictKeyCheck: true, nthParent: 0))
            .WireCall(visitor => water.SendReaction(visitor, WATER, strictKeyCheck: true, nthParent: 0));
    }

    /// <summary>Whoever this is has come into water, or under a shower.</summary>
    public static Moment Washed(this Piece body) => body.Hears(WASH);

    /// <summary>Water has come to this lure, from a can, a hose or an extinguisher.</summary>
    public static Moment GetsWet(this Piece lure) => lure.Hears(WATER);

    /// <summary>On for so long after that.</summary>
    public static Switch Watered(this Piece lure, float seconds)
    {
        Switch wet = lure.Switch();
        wet.Lasts(seconds);
        wet.State.GameObject.AddComponent<ActionReaction>().receivers = [Reaction(WATER, wet.State.Execute, Switch.IsOn.No)];
        return wet;
    }

    /// <summary>Adds a spot that feels what washes it: a rub with a sponge, a spray.</summary>
    internal static Moment WhenWashed(this Piece dirty, string name, float x, float y)
    {
        const float SPOT = 90; // pixels

        Holder spot = dirty.Feeler(name, Board.Box(0, 0, SPOT, SPOT), Rubbing, x, y);
        var washed = new FrameworkEventTransform();
        spot.Add<ActionReaction>().receivers = [.. _cleans.Select(key => new ActionReaction.Module { key = key, events = washed })];
        return spot.When(washed).Sounds(Sounds.Magic.Sparkle).Puffs(Puff.Bubbles);
    }

    private static ActionReaction.Module Reaction(string key, Action answer, RawConditions.Block? onlyIf = null) =>
        new() { key = key, conditions = onlyIf, events = new FrameworkEventTransform().Wire(answer) };
}
