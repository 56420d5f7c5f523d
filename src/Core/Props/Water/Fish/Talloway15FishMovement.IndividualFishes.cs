namespace Framework.Custom;

public partial class Talloway15FishMovement
{
    /// <summary>One fish of the school. It swims to a point, then to the next, and so on.</summary>
    [Saved]
    public class IndividualFishes
    {
        // Between these headings, in degrees, the fish would swim on its back, so its picture is turned over.
        private const float FLIPPED_FROM = 79;
        private const float FLIPPED_TO = 269;

        public Transform transform = null!;
        public bool isMoving;
        public Collider2D? fishCollider; // the outline of the fish, all of which stays in the water
        public bool initialized; // the school has put the fish into the water since the room was loaded

        [NotSaved] public Talloway15FishMovement fishBase = null!; // the school
        [NotSaved] public Tween? tween; // the way to the next point
        [NotSaved] public bool moveOnX; // as in the school
        [NotSaved] public bool moveOnY; // as in the school
        [NotSaved] public bool toggleDirection = true; // whether the fish swims to the right or up, if it swims from edge to edge
        [NotSaved] public Vector2 endValue; // the next point, in the world

        internal Vector2? baitPosition; // where the fish was last called by a bait

        private readonly Action _swimOn; // kept, because a new one for each way would leave garbage
        private Action? _stopListening;

        public IndividualFishes() => _swimOn = SwimOn;

        /// <summary>The fish is on its way to a bait.</summary>
        internal bool IsCalledToBait => isMoving && baitPosition == endValue;

        private Draggable? Draggable => transform.GetComponent<Draggable>();

        private SpriteRenderer? Picture => transform.GetComponentBelow<SpriteRenderer>();

        private Clickable? Tappable => transform.GetComponentBelow<Clickable>(includeInactive: true);

        /// <summary>Makes the fish swim about, if it doesn't do so already.</summary>
        public void StartMovement(Talloway15FishMovement owner, bool moveOnX, bool moveOnY)
        {
            fishBase = owner;
            this.moveOnX = moveOnX;
            this.moveOnY = moveOnY;
            toggleDirection = Chance.Range(0, 2) == 0;
            if (!isMoving) FishMovement(default);
        }

        public void StopMovement()
        {
            tween?.Kill();
            isMoving = false;
        }

        /// <summary>Makes the fish change its way: see <see cref="FishMovement"/>.</summary>
        public void MovementTo(Vector2 point)
        {
            StopMovement();
            FishMovement(point);
        }

        /// <summary>Makes the fish swim to a point, and then on to others.</summary>
        /// <param name="point">The point in the world, or (0, 0) to let the fish choose one.</param>
        public void FishMovement(Vector2 point)
        {
            if (transform == null) return;
            isMoving = true;
            toggleDirection = !toggleDirection;
            tween?.Kill();

            bool choosesPoint = point.LengthSquared() < 1e-10f;
            if (choosesPoint) GetMovementPosition();
            else endValue = point;

            tween = transform.TweenPosition(endValue.WithZ(0), fishBase.SpeedInterval, reuse: tween)
                .SpeedBased().Eased(Ease.Linear).WhenComplete(_swimOn);
            TurnTo(endValue - transform.PositionXY);
        }

        /// <summary>Sets whether fingers can pick up the fish.</summary>
        /// <param name="toggleOnlyDraggableComponent">Whether the fish keeps its layer and its angle.</param>
        public void ToggleDraggable(bool activate, bool toggleOnlyDraggableComponent)
        {
            if (transform == null || Draggable is not { } draggable) return;
            if (!toggleOnlyDraggableComponent)
            {
                transform.GameObject.Layer = activate ? LayerTable.OBJECT_INTERACTIVE : LayerTable.OBJECT_WITH_SELF;
                if (activate)
                {
                    transform.LocalRotation = Quaternion.Identity;
                    Picture?.FlipY = false;
                }
            }
            draggable.IsEnabled = activate;
        }

        /// <summary>Makes the fish answer taps, and notice when something catches it.</summary>
        internal void Listen()
        {
            if (fishBase.flipOnTap && Tappable is { } tappable)
            {
                tappable.clickableCollider.IsEnabled = true;
                _stopListening += fishBase.WhenTapped(tappable, () => MovementTo(default));
                _stopListening += () => tappable.clickableCollider.OrNone()?.IsEnabled = false;
            }
            if (Draggable is { } body)
                _stopListening += fishBase.WhenPutAway(body.GetComponent<DraggableSocketHandler>(), _ => BeCaught());
        }

        internal void StopListening()
        {
            _stopListening?.Invoke();
            _stopListening = null;
        }

        private void BeCaught()
        {
            StopMovement();
            StopListening();
            transform.GameObject.Layer = LayerTable.OBJECT_INTERACTIVE;
        }

        private void SwimOn()
        {
            isMoving = false;
            FishMovement(default);
        }

        private void TurnTo(Vector2 direction)
        {
            transform.LocalAngle = float.RadiansToDegrees(MathF.Atan2(direction.Y, direction.X));
            Picture?.FlipY = transform.LocalAngle is >= FLIPPED_FROM and <= FLIPPED_TO;
        }

        /// <summary>Chooses the next point: anywhere, or at the opposite edge of the water.</summary>
        private void GetMovementPosition()
        {
            if (moveOnX && moveOnY)
            {
                endValue = fishBase.GetRandomPosition();
                LimitMovementPosition();
                return;
            }
            if (!moveOnX && !moveOnY) return;

            (Vector2 min, Vector2 max) = FindReach();
            Vector2 edge = toggleDirection ? max : min;
            endValue = moveOnX ? new Vector2(edge.X, transform.Y) : new Vector2(transform.X, edge.Y);
        }

        // The lower limits come last, so a fish that is longer than its water stays at the left and at the bottom.
        private void LimitMovementPosition()
        {
            (Vector2 min, Vector2 max) = FindReach();
            endValue = Vector2.Max(Vector2.Min(endValue, max), min);
        }

        /// <summary>Finds how far the position of the fish can go while all of the fish stays in the water.</summary>
        private (Vector2 Min, Vector2 Max) FindReach()
        {
            Bounds water = fishBase.waterCollider.Bounds;
            Vector2 halfSize = fishCollider.OrNone()?.Bounds.Extents.XY() ?? default;
            Vector2 offset = fishCollider.OrNone()?.Offset ?? default;
            return (water.Min.XY() + halfSize - offset, water.Max.XY() - halfSize - offset);
        }
    }
}
