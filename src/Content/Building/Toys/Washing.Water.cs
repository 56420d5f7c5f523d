namespace Content;

// Water in baths and seas, and from showers and watering cans.
public static partial class Washing
{
    /// <summary>Fills this holder with water, which splashes and washes whatever comes into the holder.</summary>
    public static Holder FilledWithWater(this Holder water)
    {
        water.ReceivesWithSound(Sounds.Water.Splash).Received.Washes(water).Sends(WATER, water);
        return water;
    }

    /// <summary>Makes this surface one of water, which splashes and washes whatever lands on it.</summary>
    public static Surface FilledWithWater(this Surface water)
    {
        water.MadeOf(Grounds.Water).Landed.Washes(water).Sends(WATER, water);
        return water;
    }

    extension(Moment moment)
    {
        /// <summary>Cleans whatever is in this holder.</summary>
        public Moment Washes(ToyHolder holder) => moment.Sends(WASH, holder);

        /// <summary>Soils whatever is in this holder.</summary>
        public Moment Soils(Holder holder) => moment.Sends(SOIL, holder);

        private Moment Sends(string key, ToyHolder holder)
        {
            moment.Sender(key, holder);
            return moment;
        }

        /// <summary>Sends a key to everything in this holder.</summary>
        /// <returns>The component that does so, to be switched on and off.</returns>
        private ActionReaction Sender(string key, ToyHolder holder)
        {
            ActionReaction sender = moment.Owner.Add<ActionReaction>();
            Transform held = holder.Transform;
            moment.Event.WireCall(() => sender.SendReaction(held, key, strictKeyCheck: true, nthParent: 0));
            return sender;
        }
    }

    /// <summary>Washes whatever is in a holder when the water is turned on, and whatever comes into it while it is on.</summary>
    /// <param name="received">The moment at which something comes into the holder.</param>
    internal static void Washes(this Switch water, ToyHolder holder, Moment received)
    {
        water.TurnedOn.Washes(holder);
        water.Enables(received.Sender(WASH, holder));
    }

    /// <summary>Washes people and things that come near a shower or a hose, and waters plants.</summary>
    /// <param name="visitors">What the sensor of the shower or hose notices.</param>
    /// <param name="by">The water, which sprays only while it is shown.</param>
    public static void AreSprayed(this TriggerEvents.Module visitors, Piece by)
    {
        ActionReaction water = by.Add<ActionReaction>();
        visitors.enterSendTarget.WireCall(visitor => water.SendReaction(visitor, WASH, strictKeyCheck: true, nthParent: 0))
            .WireCall(visitor => water.SendReaction(visitor, WATER, strictKeyCheck: true, nthParent: 0));
    }

    /// <summary>This person comes into water, or under a shower.</summary>
    public static Moment Washed(this Piece body) => body.Hears(WASH);

    /// <summary>Water comes onto this lure, from a can, a hose or an extinguisher.</summary>
    public static Moment GetsWet(this Piece lure) => lure.Hears(WATER);

    /// <summary>Adds a switch that water turns on, and that goes off by itself when the lure has dried.</summary>
    /// <param name="seconds">How long it takes to dry.</param>
    public static Switch Watered(this Piece lure, float seconds)
    {
        Switch wet = lure.AddSwitch();
        wet.TurnsOffAfter(seconds);
        wet.State.GameObject.AddComponent<ActionReaction>().receivers = [Reaction(WATER, wet.State.Execute, Switch.IsOn.No)];
        return wet;
    }
}
