using Context = Framework.Extensions.DraggableContextualObject.Module.Type;

namespace Content;

/// <summary>
/// Lets toys pile, break, bounce or roll, and sets whether and when they come back after they were used up or taken away. Call these
/// methods after adding the toy's pictures.
/// </summary>
public static class Habits
{
    private const float SHARD_SPACING = 0.9f; // of a shard's width
    private const float BREAKING_HEIGHT = 1.5f; // units: a toy that falls from a hand, or arrives through a door, stays whole

    // A toy that stays in its place doesn't vanish at once from another one, so that a child sees how it goes.
    private const float SECONDS_TO_SPARKLE = 0.8f;
    private const float SECONDS_TO_VANISH = 0.4f; // after the sparkles

    // Each toy rolls for a random time between these two, short enough to stay in sight.
    private const float SHORTEST_ROLL_SECONDS = 1.2f;
    private const float LONGEST_ROLL_SECONDS = 2.1f;

    private static readonly Color _topOfPile = new(0.65f, 1, 0.65f, 1);
    private static readonly Asset<PhysicsMaterial2D> _rubber =
        new("Physics/Rubber", () => new() { Bounciness = 0.7f, Friction = 1 });

    extension(Toy toy)
    {
        /// <summary>Lets the toy lie on a pile of its kind. The top of a pile glows green while the toy is held over it.</summary>
        /// <param name="layerHeight">Pixels from one toy of a pile to the next.</param>
        /// <param name="limit">How many toys a pile has at most.</param>
        public Toy Piles(KeyTag? kind, float layerHeight, int limit = DraggableStackableBase.UNLIMITED)
        {
            toy.OfKind(kind).Root.Add<Zone>();
            DraggableStackable pile = toy.Root.Add<DraggableStackable>();
            pile.KeyTag = kind!;
            pile.stackHeightOffset = Board.Units(layerHeight);
            pile.stackLimit = limit;
            pile.addTint = true;
            pile.stackTopColor = _topOfPile;
            pile.stackingSound = Sounds.Handling.Stack;
            pile.stack = toy.Look.AddGroup("Stack").GameObject; // in front of the toy's pictures
            return toy;
        }

        /// <summary>
        /// Makes the toy break when it falls from the height of a table. A while later, it is back in its place and whole.
        /// </summary>
        /// <param name="shards">The pieces that lie there meanwhile, from left to right.</param>
        public Toy Breaks(SoundAsset sound, params Picture[] shards)
        {
            Piece pieces = toy.Root.AddGroup("Pieces", Board.Pixels(toy.Outline.Center.X), -Board.Pixels(toy.Outline.Min.Y));
            float spacing = Board.Pixels(shards.Average(shard => shard.DrawnArea.Width)) * SHARD_SPACING;
            float middle = (shards.Length - 1) / 2f;
            foreach ((int i, Picture shard) in shards.Index())
                pieces.Put(shard, (i - middle) * spacing, Board.Pixels(shard.DrawnArea.Min.Y));

            DraggableBreaker breaker = toy.Root.Add<DraggableBreaker>();
            breaker.objectSwapModule.targetGameObject = toy.Look.GameObject;
            breaker.objectSwapModule.swapTargetGameObject = pieces.Hidden().GameObject;
            breaker.sound = sound;
            breaker.brokenDuration = 3;
            breaker.minBreakDistance = BREAKING_HEIGHT;
            toy.When(breaker.BreakStarted).Puffs(Puff.Dust);
            return toy.ComesBackAfter(seconds: 6);
        }

        /// <summary>
        /// Makes the toy go back home soon after a child has carried it to another place. This is for toys without which a puzzle at home
        /// could never be solved.
        /// </summary>
        public Toy StaysInItsPlace()
        {
            Draggable thing = toy.Draggable;
            ActionConditions check = toy.Root.Add<ActionConditions>();
            toy.Root.AfterLoad().Does(check.Execute);
            FlagQuestion isAtHome = When.Member((Draggable it) => it.IsOriginallyFromThisRoom).OfSource;
            Moment foundAway = toy.When(check.AddCase(isAtHome.No).executeEvents);
            Moment sparkling = foundAway.After(SECONDS_TO_SPARKLE).Sounds(Content.Sounds.Magic.Sparkle).Puffs(Puff.Sparkles);
            sparkling.After(SECONDS_TO_VANISH).Event.WireCall(() => thing.DestroyMe());
            return toy;
        }

        /// <summary>
        /// Lets a child keep the toy in another place though a puzzle at home needs it: the child keeps a copy, and the toy itself goes
        /// back.
        /// </summary>
        public Toy MayBeKept()
        {
            Souvenir kept = toy.Root.Add<Souvenir>();
            toy.PickedUp.After(Supplies.COPIES_LAST).Event.WireCall(() => kept.Vanish());
            return toy;
        }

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
        /// Makes the toy vanish for good ten minutes after it was last picked up. This is for toys of which there are always new ones.
        /// </summary>
        public Toy VanishesLater()
        {
            Draggable thing = toy.Draggable;
            toy.PickedUp.After(Supplies.COPIES_LAST).Event.WireCall(() => thing.DestroyMe(forever: true));
            return toy.NeverComesBack();
        }

        /// <summary>Makes the toy bounce where it lands, lower each time.</summary>
        public Toy Bouncy()
        {
            toy.Draggable.kinematicWhenDown = false;
            toy.Draggable.supportCollider.SharedMaterial = _rubber.Value;
            return toy;
        }

        /// <summary>Makes the toy look different in some sockets, as a towel that hangs open on its hook.</summary>
        /// <param name="pose">The part of the look that is shown in such a socket, in place of the first picture.</param>
        /// <param name="places">The tags of these sockets.</param>
        public Toy ShowsPoseIn(Piece pose, params SocketTag?[] places)
        {
            Rect outline = pose.Outline;
            Vector2 touchSize = Vector2.Max(outline.Size, new Vector2(Board.Units(Board.FINGER_SIZE)));
            toy.Root.Add<DraggableContextualObject>().modules =
            [
                new() { type = Context.InSocket, socketTags = [.. places.OfType<SocketTag>()], target = [pose.Hidden().Transform] },
                new() { type = Context.Default, target = [toy.FirstPicture.Transform] },
            ];
            return toy.FitsInto([.. places.Select(place => new SocketHandlerTagData(place)
                .With(Effect.ColliderSize, touchSize.X, touchSize.Y)
                .With(Effect.ColliderOffset, outline.Center.X, outline.Center.Y))]);
        }

        /// <summary>Makes a long and slender toy fall over wherever it is put down. It lies until it is picked up again.</summary>
        public Toy FallsOver()
        {
            Piece shadow = Piece.Wrap(toy.Transform.FindChild(Toy.SHADOW)!.GameObject); // drawn for a toy that stands
            toy.PutDown.Does(toy.Draggable.FallOver).Hides(shadow);
            toy.Landed.Does(toy.Draggable.FallOver).Hides(shadow);
            return toy;
        }

        /// <summary>
        /// Makes the toy turn to where it is dragged, and roll on for a while once it is put on the floor. Its picture faces left.
        /// </summary>
        /// <param name="wheels">Parts of the look, with their pivots at the axles.</param>
        public Toy Rolls(params Piece[] wheels)
        {
            // The toy stops where this point, low at its front, leaves the floor.
            Transform nose = toy.Look.AddGroup("Nose").Transform;
            nose.LocalXY = toy.Outline.Min + toy.Draggable.supportCollider.Bounds.Extents.XY();

            DraggableSlideOnCollider car = toy.Root.Add<DraggableSlideOnCollider>();
            car.detection = nose;
            car.slidingSound = Sounds.Handling.Rolling;
            car.goingLeft = true;
            car.wheels = [.. wheels.Select(wheel => wheel.Transform)];
            toy.When(car.SlideStarted).After(SHORTEST_ROLL_SECONDS, maxSeconds: LONGEST_ROLL_SECONDS).Does(car.StopSlide);
            return toy;
        }
    }

    /// <summary>Adds a pile of toys, each of which must have been given the ability <c>Piles</c>.</summary>
    /// <param name="make">Makes the toy at this index, from the bottom up.</param>
    /// <returns>The lowest toy.</returns>
    public static Toy AddPile(this ToyHolder holder, int count, Func<int, Toy> make, float x = 0, float y = 0)
    {
        var pile = new List<Toy>();
        for (int i = 0; i < count; i++)
        {
            Toy toy = make(i);
            if (i > 0) toy.Shadowless();
            pile.Add(holder.AddToy(toy, x, y));
        }
        pile[0].Root.GetOrAdd<DraggableStackable>().editorStack = [.. pile.Select(toy => toy.Root.GetOrAdd<DraggableStackable>())];
        return pile[0];
    }
}
