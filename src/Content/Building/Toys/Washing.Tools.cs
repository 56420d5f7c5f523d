namespace Content;

// The toys that wash, soil and tickle others.
public static partial class Washing
{
    private const float FOAM_SECONDS = 5;
    private const float SECONDS_TO_DRIP = 0.6f;
    private const float DRIPPING_ANGLE = -60; // degrees, clockwise

    extension(Toy toy)
    {
        /// <summary>Makes the toy a sponge: it washes whatever it is rubbed over, and foams.</summary>
        /// <param name="foaming">The picture of foam that covers the sponge for a while after it has washed something.</param>
        public Toy BecomesSponge(Picture foaming)
        {
            Switch foam = toy.Root.AddSwitch().Shows(toy.Look.Put(foaming));
            foam.TurnedOn.Sounds(Sounds.House.Scrub).Puffs(Puff.Bubbles, 0, -30);
            foam.TurnsOffAfter(FOAM_SECONDS);
            toy.Rubs(WASH).senders = [Messages.Reaction(WASH, foam.State.Execute)]; // once something has answered the key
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
            ActionReaction sender = toy.Root.Add<ActionReaction>();
            DynamicGetComponent skinBelow = toy.Root.AddFinder<Transform>();
            DraggableActionTransformRotation tilt = toy.TiltsAt(Rubbing, DRIPPING_ANGLE);
            tilt.property.duration = SECONDS_TO_DRIP;

            // Only the event at the beginning of the tilt tells which skin is below. The finder keeps it until the end, when the toy drips.
            tilt.SendDynamicTarget.WireCall(skin => skinBelow.SetTarget(skin));
            tilt.rotation.ExecuteEnded = new();
            tilt.rotation.ExecuteEnded.WireCall(
                () => sender.SendReaction(skinBelow.Supplied<Transform>(), SOIL, strictKeyCheck: true, nthParent: 0));
            toy.Root.BeforeSave().Event.LetsGoOfTarget(skinBelow);
            return toy;
        }

        /// <summary>Makes the toy send a key to each skin when it comes over it, and again when it leaves it.</summary>
        /// <returns>The component that sends the key.</returns>
        private ActionReaction Rubs(string key)
        {
            ActionReaction sender = toy.Root.Add<ActionReaction>();
            toy.NoticedBy(Rubbing);
            toy.Handler.SendEnterExitTarget.Sends(key, sender);
            return sender;
        }
    }
}
