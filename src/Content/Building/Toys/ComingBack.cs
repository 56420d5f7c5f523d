namespace Content;

/// <summary>
/// Sets whether and when toys come back to their first place. A toy does so after it was used up or thrown away, and some also do after a
/// child has carried them to another place.
/// </summary>
public static class ComingBack
{
    // A toy that goes home from another place doesn't vanish at once, so that a child sees how it goes.
    private const float SECONDS_TO_SPARKLE = 0.8f;
    private const float SECONDS_TO_VANISH = 0.4f; // after the sparkles

    extension(Toy toy)
    {
        /// <summary>Sets how many seconds after it was used up or thrown away the toy is back in its first place.</summary>
        public Toy ComesBackAfter(float seconds)
        {
            toy.Draggable.respawnInterval = seconds;
            return toy;
        }

        /// <summary>Keeps the toy from coming back after it was eaten or thrown away. This is for what a machine has made.</summary>
        public Toy NeverComesBack()
        {
            toy.Draggable.destroyForever = true;
            return toy;
        }

        /// <summary>
        /// Makes the toy vanish for good some minutes after it was last picked up. This is for toys of which there are always new ones.
        /// </summary>
        public Toy VanishesLater()
        {
            Draggable thing = toy.Draggable;
            toy.PickedUp.After(Supplies.COPY_LIFETIME_SECONDS).Event.WireCall(() => thing.DestroyMe(forever: true));
            return toy.NeverComesBack();
        }

        /// <summary>
        /// Makes the toy go back home soon after a child has carried it to another place. This is for toys without which a puzzle at home
        /// could never be solved.
        /// </summary>
        public Toy ReturnsHome()
        {
            ActionConditions check = toy.Root.Add<ActionConditions>();
            toy.Root.AfterLoad().Does(check.Execute);
            FlagQuestion isAtHome = When.Member((Draggable it) => it.IsOriginallyFromThisRoom).OfSource;
            Moment foundAway = toy.When(check.AddCase(isAtHome.No).executeEvents);

            Moment sparkling = foundAway.After(SECONDS_TO_SPARKLE);
            sparkling.Sounds(Sounds.Magic.Sparkle).Puffs(Puff.Sparkles);

            Draggable thing = toy.Draggable;
            Moment vanishing = sparkling.After(SECONDS_TO_VANISH);
            vanishing.Event.WireCall(() => thing.DestroyMe()); // as any toy that was thrown away, it then comes back at home
            return toy;
        }

        /// <summary>
        /// Lets a child keep the toy in another place though a puzzle at home needs it: the toy itself goes back, and leaves a copy with
        /// the child. The copy vanishes some minutes after it was last picked up.
        /// </summary>
        public Toy MayBeKept()
        {
            Souvenir souvenir = toy.Root.Add<Souvenir>(); // makes the copy
            toy.PickedUp.After(Supplies.COPY_LIFETIME_SECONDS).Event.WireCall(() => souvenir.Vanish()); // does nothing to the toy itself
            return toy;
        }
    }
}
