using Context = Framework.Extensions.DraggableContextualObject.Module.Type;

namespace Content;

/// <summary>
/// Makes toys break, bounce, roll or fall over, or look different where they hang. Call these methods after adding the toy's pictures.
/// </summary>
public static class Habits
{
    private const float SHARD_SPACING = 0.9f; // of a shard's width
    private const float BREAKING_HEIGHT = 1.5f; // units: a toy that falls from a hand, or arrives through a door, stays whole
    private const float SECONDS_WITH_SHARDS = 3; // for which the shards lie there
    private const float SECONDS_TO_COME_BACK = 6; // from the break until the toy is whole again

    // Each toy rolls for a random time between these two, short enough to stay in sight.
    private const float SHORTEST_ROLL_SECONDS = 1.2f;
    private const float LONGEST_ROLL_SECONDS = 2.1f;

    private static readonly Asset<PhysicsMaterial2D> _rubber =
        new("Physics/Rubber", () => new() { Bounciness = 0.7f, Friction = 1 });

    extension(Toy toy)
    {
        /// <summary>
        /// Makes the toy break when it falls from the height of a table. A while later, it is back in its place and whole.
        /// </summary>
        /// <param name="shards">The pieces that lie there for a while, from left to right.</param>
        public Toy Breaks(SoundAsset sound, params Picture[] shards)
        {
            Piece pieces = toy.AddShards(shards);
            DraggableBreaker breaker = toy.Root.Add<DraggableBreaker>();
            breaker.objectSwapModule.targetGameObject = toy.Look.GameObject;
            breaker.objectSwapModule.swapTargetGameObject = pieces.Hidden().GameObject;
            breaker.sound = sound;
            breaker.brokenDuration = SECONDS_WITH_SHARDS;
            breaker.minBreakDistance = BREAKING_HEIGHT;
            toy.When(breaker.BreakStarted).Puffs(Puff.Dust);
            return toy.ComesBackAfter(SECONDS_TO_COME_BACK);
        }

        /// <summary>Adds the pieces of the broken toy in a row, with their lower edges at the toy's foot.</summary>
        private Piece AddShards(Picture[] shards)
        {
            Piece pieces = toy.Root.AddGroup("Pieces", Board.Pixels(toy.Outline.Center.X), -Board.Pixels(toy.Outline.Min.Y));
            float spacing = Board.Pixels(shards.Average(shard => shard.DrawnArea.Width)) * SHARD_SPACING;
            float middle = (shards.Length - 1) / 2f;
            foreach ((int i, Picture shard) in shards.Index())
                pieces.Put(shard, (i - middle) * spacing, Board.Pixels(shard.DrawnArea.Min.Y));
            return pieces;
        }

        /// <summary>Makes the toy bounce where it lands, lower each time.</summary>
        public Toy Bouncy()
        {
            toy.Draggable.kinematicWhenDown = false; // the toy goes on moving when it has reached the floor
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
            Transform nose = toy.AddNose();
            DraggableSlideOnCollider car = toy.Root.Add<DraggableSlideOnCollider>();
            car.detection = nose;
            car.slidingSound = Sounds.Handling.Rolling;
            car.goingLeft = true;
            car.wheels = [.. wheels.Select(wheel => wheel.Transform)];
            toy.When(car.SlideStarted).After(SHORTEST_ROLL_SECONDS, maxSeconds: LONGEST_ROLL_SECONDS).Does(car.StopSlide);
            return toy;
        }

        /// <summary>
        /// Adds the point at which a rolling toy notices the end of the floor. It is low at the front of the toy, whose picture faces left,
        /// and half the size of the toy's foot away from the edges.
        /// </summary>
        internal Transform AddNose()
        {
            Transform nose = toy.Look.AddGroup("Nose").Transform;
            nose.LocalXY = toy.Outline.Min + toy.Draggable.supportCollider.Bounds.Extents.XY();
            return nose;
        }
    }
}
