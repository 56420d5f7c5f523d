using Content.Cooking;

namespace Content;

// Water sends two keys. "wash" cleans things and people, and fills buckets. "water" makes plants grow, and fills empty vessels.
//     baths, showers, hoses, full buckets    both    FilledWithWater, AreSprayed, BecomesBucket
//     taps over a basin, the sea             wash    WashesWhileOn, Washes
//     watering cans                          water   Waters
public static partial class Washing
{
    /// <summary>Fills this holder with water, which splashes and washes whatever comes into the holder.</summary>
    public static Holder FilledWithWater(this Holder water)
    {
        water.ReceivesWithSound(Sounds.Water.Splash).Received.Washes(water).SendsInto(water, WATER);
        return water;
    }

    /// <summary>Makes this surface one of water, which splashes and washes whatever lands on it.</summary>
    public static Surface FilledWithWater(this Surface water)
    {
        water.MadeOf(Grounds.Water).Landed.Washes(water).SendsInto(water, WATER);
        return water;
    }

    extension(Moment moment)
    {
        /// <summary>Cleans whatever is in this holder.</summary>
        public Moment Washes(ToyHolder holder) => moment.SendsInto(holder, WASH);

        /// <summary>Soils whatever is in this holder.</summary>
        public Moment Soils(Holder holder) => moment.SendsInto(holder, SOIL);

        /// <summary>Sends a key to everything in this holder.</summary>
        private Moment SendsInto(ToyHolder holder, string key)
        {
            moment.AddSenderInto(holder, key);
            return moment;
        }

        /// <summary>Adds a component that sends a key to everything in this holder.</summary>
        /// <returns>The component, to be switched on and off.</returns>
        private ActionReaction AddSenderInto(ToyHolder holder, string key)
        {
            ActionReaction sender = moment.Owner.Add<ActionReaction>();
            Transform held = holder.Transform;
            moment.Event.WireCall(() => sender.SendReaction(held, key, strictKeyCheck: true, nthParent: 0));
            return sender;
        }
    }

    /// <summary>Washes whatever is in a holder when the water is turned on, and whatever comes into it while it is on.</summary>
    /// <param name="received">The moment at which something comes into the holder.</param>
    internal static void WashesWhileOn(this Switch water, ToyHolder holder, Moment received)
    {
        water.TurnedOn.Washes(holder);
        water.Enables(received.AddSenderInto(holder, WASH));
    }

    /// <summary>Washes people and things that come near a shower or a hose, and waters plants.</summary>
    /// <param name="visitors">What the sensor of the shower or hose notices.</param>
    /// <param name="by">The picture of the water. Nothing is sprayed while the picture is hidden.</param>
    public static void AreSprayed(this TriggerEvents.Module visitors, Piece by)
    {
        ActionReaction sender = by.Add<ActionReaction>();
        visitors.enterSendTarget.Sends(WASH, sender);
        visitors.enterSendTarget.Sends(WATER, sender);
    }

    /// <summary>This person comes into water, or under a shower.</summary>
    public static Moment Washed(this Piece body) => body.Hears(WASH);

    /// <summary>Water from a can, a hose or an extinguisher comes onto this part of a thing.</summary>
    public static Moment GetsWet(this Piece part) => part.Hears(WATER);

    /// <summary>Adds a switch that water turns on, and that goes off by itself when this part of a thing has dried.</summary>
    /// <param name="seconds">How long it takes to dry. More water meanwhile changes nothing.</param>
    public static Switch Watered(this Piece part, float seconds)
    {
        Switch wet = part.AddSwitch();
        wet.TurnsOffAfter(seconds);
        wet.TurnedOnBy(WATER);
        return wet;
    }

    extension(Toy toy)
    {
        /// <summary>
        /// Makes a watering can of a toy that tilts over lures: it waters whatever the lure belongs to. Call
        /// <see cref="Lures.TiltsOverLure"/> first.
        /// </summary>
        public Toy Waters()
        {
            ActionReaction sender = toy.Root.Add<ActionReaction>();
            toy.GameObject.GetRequiredComponent<DraggableInteractionsCustomizer>().started.Sends(WATER, sender); // to the lure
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
            full.TurnedOnBy(WASH);

            // A drink that is poured into the bucket is seen too. It lies in front of the water, and behind the things in the bucket.
            Rect surface = water.DrawnArea;
            toy.Look.TakesDrinks(-Board.Pixels(surface.Center.Y), Board.Pixels(surface.Width), emptied: toy.Tapped);

            // A full bucket washes the things that are put into it, and fills cups.
            toy.Carries(front, bottom, capacity: 2);
            full.WashesWhileOn(toy.Inside, toy.Inside.Received);
            full.Enables(toy.Inside.Received.AddSenderInto(toy.Inside, WATER));
            return toy;
        }

        /// <summary>Makes an empty vessel fill with water when it is dipped into water or sprayed.</summary>
        internal void FillsWithWater(LiquidItem vessel)
        {
            ActionReaction.Module filling = Messages.Reaction(WATER, vessel.StartAutoFill, When.LiquidEmpty.OfSource.Yes);
            filling.events!.WireCall(() => vessel.ChangeColor(Drinks.Water));
            toy.Root.Add<ActionReaction>().receivers = [filling];
        }

        /// <summary>Adds a switch that is on while the toy is loaded, with water, paint or sand. A tap turns it off.</summary>
        /// <param name="load">The part of the toy's look that shows the load.</param>
        internal Switch AddLoadSwitch(Piece load)
        {
            Switch isLoaded = toy.Root.AddSwitch().Shows(load);
            toy.Tapped.Does(isLoaded.AddIdempotentAction().Revert);
            return isLoaded;
        }
    }

    /// <summary>Makes a key turn a switch on if it is off.</summary>
    private static void TurnedOnBy(this Switch state, string key) =>
        state.State.GameObject.AddComponent<ActionReaction>().receivers = [Messages.Reaction(key, state.State.Execute, Switch.IsOn.No)];
}
