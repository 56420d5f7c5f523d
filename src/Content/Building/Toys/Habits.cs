using Context = Framework.Extensions.DraggableContextualObject.Module.Type;

namespace Content;

/// <summary>What some toys do besides being carried: they pile, break or roll. Say it once their pictures are there.</summary>
public static class Habits
{
    private const float SHARDS_SPREAD = 0.9f; // of a shard's width
    private const float HIGHER_THAN_A_HAND = 1.5f; // units: what comes through a door falls from a hand's height, too
    // Seconds: one sees where it goes.
    private const float STAYS_AWAY = 0.8f;
    private const float VANISHES_IN = 0.4f;
    // Seconds: it stays in sight, and several don't end at one spot.
    private const float ROLLS_FOR = 1.2f;
    private const float ROLLS_AT_MOST = 2.1f;

    private static readonly Color _inviting = new(0.65f, 1, 0.65f, 1);
    private static readonly Asset<PhysicsMaterial2D> _rubber =
        new("Physics/Rubber", () => new() { Bounciness = 0.7f, Friction = 1 });

    extension(Toy toy)
    {
        /// <summary>It goes on a pile of its kind, whose top glows green under it.</summary>
        /// <param name="step">Pixels from one to the next.</param>
        public Toy Piles(KeyTag? kind, float step, int limit = DraggableStackableBase.UNLIMITED)
        {
            toy.OfKind(kind).Root.Add<Zone>();
            DraggableStackable pile = toy.Root.Add<DraggableStackable>();
            pile.KeyTag = kind!;
            pile.stackHeightOffset = Board.Units(step);
            pile.stackLimit = limit;
            pile.addTint = true;
            pile.stackTopColor = _inviting;
            pile.stackingSound = Sounds.Handle.Stack;
            pile.stack = toy.Look.Thing("Stack").GameObject; // a group of its own, in front of all its pictures
            return toy;
        }

        /// <summary>Dropped from a table's height it lies in these pieces, and later stands whole in its place again.</summary>
        public Toy Breaks(SoundAsset sound, params Picture[] shards)
        {
            Piece pieces = toy.Root.Thing("Pieces", Board.Pixels(toy.Outline.Center.X), -Board.Pixels(toy.Outline.Min.Y));
            float gap = Board.Pixels(shards.Average(shard => shard.DrawnArea.Width)) * SHARDS_SPREAD;
            foreach ((int i, Picture shard) in shards.Index())
                pieces.Put(shard, (i - (shards.Length - 1) / 2f) * gap, Board.Pixels(shard.DrawnArea.Min.Y));

            DraggableBreaker breaker = toy.Root.Add<DraggableBreaker>();
            breaker.objectSwapModule.targetGameObject = toy.Look.GameObject;
            breaker.objectSwapModule.swapTargetGameObject = pieces.Hidden().GameObject;
            breaker.sound = sound;
            breaker.brokenDuration = 3;
            breaker.minBreakDistance = HIGHER_THAN_A_HAND;
            toy.When(breaker.BreakStarted).Puffs(Puff.Dust);
            return toy.GrowsBackAfter(6);
        }

        /// <summary>Carried off to another place it soon vanishes, and is back at home: a puzzle must not lack it for ever.</summary>
        public Toy StaysInItsPlace()
        {
            Draggable stray = toy.Draggable;
            ActionConditions whereabouts = toy.Root.Add<ActionConditions>();
            toy.Root.AfterLoad().Does(whereabouts.Execute);
            toy.When(whereabouts.AddCase(When.Member((Draggable it) => it.IsOriginallyFromThisRoom).OfSource.No).executeEvents)
                .After(STAYS_AWAY).Sounds(Content.Sounds.Magic.Sparkle).Puffs(Puff.Sparkles)
                .After(VANISHES_IN).Event.WireCall(() => stray.DestroyMe());
            return toy;
        }

        /// <summary>A puzzle asks for it as well, but it may be carried off to another place: then there is one like it at home.</summary>
        public Toy MayBeKept()
        {
            Souvenir kept = toy.Root.Add<Souvenir>();
            toy.PickedUp.After(Supplies.COPIES_LAST).Event.WireCall(() => kept.Vanish());
            return toy;
        }

        /// <summary>Used up or thrown away, it is back where it first was after so long.</summary>
        public Toy GrowsBackAfter(float seconds)
        {
            toy.Draggable.respawnInterval = seconds;
            return toy;
        }

        /// <summary>A machine has made it: once eaten or binned it is gone for good, and does not grow back finished.</summary>
        public Toy MadeOnce()
        {
            toy.Draggable.destroyForever = true;
            return toy;
        }

        /// <summary>There is always another one: ten minutes after it was last picked up, it is gone for good.</summary>
        public Toy Passing()
        {
            Draggable thing = toy.Draggable;
            toy.PickedUp.After(Supplies.COPIES_LAST).Event.WireCall(() => thing.DestroyMe(forever: true));
            return toy.MadeOnce();
        }

        /// <summary>It bounces where it lands, lower each time.</summary>
        public Toy Bouncy()
        {
            toy.Draggable.kinematicWhenDown = false;
            toy.Draggable.supportCollider.SharedMaterial = _rubber.Value;
            return toy;
        }

        /// <summary>In places with one of those tags it shows another part of its look, and is touched there: a towel hangs open.</summary>
        public Toy ShowsIn(Piece pose, params SocketTag?[] places)
        {
            Rect seen = pose.Outline;
            Vector2 size = Vector2.Max(seen.Size, new Vector2(Board.Units(Board.FINGER)));
            toy.Root.Add<DraggableContextualObject>().modules =
            [
                new() { type = Context.InSocket, socketTags = [.. places.OfType<SocketTag>()], target = [pose.Hidden().Transform] },
                new() { type = Context.Default, target = [toy.FirstPicture.Transform] },
            ];
            return toy.Tagged([.. places.Select(place => new SocketHandlerTagData(place)
                .With(Effect.ColliderSize, size.X, size.Y).With(Effect.ColliderOffset, seen.Center.X, seen.Center.Y))]);
        }

        /// <summary>Long and slender, it falls over wherever it is put down, and lies there until it is picked up.</summary>
        public Toy FallsOver()
        {
            Piece shadow = Piece.Of(toy.Transform.FindChild(Toy.SHADOW)!.GameObject); // which it has only while it stands
            foreach (Moment down in new Moment[] { toy.PutDown, toy.Landed }) down.Does(toy.Draggable.FallOver).Hides(shadow);
            return toy;
        }

        /// <summary>Drawn facing left, it faces the way it is dragged, and rolls on for a while when put on the floor.</summary>
        /// <param name="wheels">Parts of its look, with their pivots at the axles.</param>
        public Toy Rolls(params Piece[] wheels)
        {
            Transform nose = toy.Look.Thing("Nose").Transform;
            nose.LocalXY = toy.Outline.Min + toy.Draggable.supportCollider.Bounds.Extents.XY();

            DraggableSlideOnCollider car = toy.Root.Add<DraggableSlideOnCollider>();
            car.detection = nose;
            car.slidingSound = Sounds.Handle.Rolling;
            car.goingLeft = true;
            car.wheels = [.. wheels.Select(wheel => wheel.Transform)];
            toy.When(car.SlideStarted).After(ROLLS_FOR, atMost: ROLLS_AT_MOST).Does(car.StopSlide);
            return toy;
        }
    }

    /// <summary>Adds a pile of toys that <c>Piles</c>, made from the bottom up, and gives the lowest.</summary>
    public static Toy Pile(this ToyHolder holder, int count, Func<int, Toy> make, float x = 0, float y = 0)
    {
        Toy[] pile = [.. Enumerable.Range(0, count).Select(i => holder.Take(i == 0 ? make(i) : make(i).Shadowless(), x, y))];
        pile[0].Root.Own<DraggableStackable>().editorStack = [.. pile.Select(toy => toy.Root.Own<DraggableStackable>())];
        return pile[0];
    }
}
