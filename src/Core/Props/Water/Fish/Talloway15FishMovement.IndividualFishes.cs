namespace Framework.Custom;

public partial class Talloway15FishMovement
{
    /// <summary>One fish of the school. It swims to a point, then to the next, and so on.</summary>
    [Saved]
    public class IndividualFishes
    {
        // A fish is turned to where it swims: by 0 degrees to the right, 90 up, 180 to the left, and 270 down. To the left, it would swim
        // on its back, so its picture is turned over. These limits differ a little from 90 and 270, which shows only in steep ways.
        private const float FLIPPED_FROM = 79;
        private const float FLIPPED_TO = 269;

        public Transform transform = null!;
        public bool isMoving;
        public Collider2D? fishCollider; // the outline of the fish, all of which stays in the water
        public bool initialized; // the school has put the fish into the water since the room was loaded

        [NotSaved] public Talloway15FishMovement fishBase = null!; // the school
        [NotSaved] public Tween? tween; // the way to endValue
        [NotSaved] public bool moveOnX; // as in the school
        [NotSaved] public bool moveOnY; // as in the school
        [NotSaved] public bool toggleDirection = true; // whether the right or upper edge is next, for a fish that swims from edge to edge
        [NotSaved] public Vector2 endValue; // the point to which the fish swims, in the world

        internal Vector2? baitPosition; // while the fish is on its way to a bait: where that was, in the world

        private readonly Action _swimOn; // kept, because a new one for each way would leave garbage
        private Action? _stopListening;

        public IndividualFishes() => _swimOn = SwimOn;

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
            if (!isMoving) SwimOn();
        }

        public void StopMovement()
        {
            tween?.Kill();
            isMoving = false;
            baitPosition = null;
        }

        /// <summary>Sends the fish elsewhere, and makes it forget the bait to which it was on its way.</summary>
        /// <param name="point">As for <see cref="FishMovement"/>.</param>
        public void MovementTo(Vector2 point)
        {
            StopMovement();
            FishMovement(point);
        }

        /// <summary>Makes the fish swim to a point, and then on to others.</summary>
        /// <param name="point">The point in the world, or (0, 0) to let the fish choose one.</param>
        public void FishMovement(Vector2 point)
        {
            bool mayChoose = point.LengthSquared() < 1e-10f;
            if (mayChoose)
            {
                SwimOn();
                return;
            }
            if (transform == null) return;
            toggleDirection = !toggleDirection; // SwimOn changes this once more, so the fish then goes on to the same edge as before
            SwimTo(point);
        }

        /// <summary>Sets whether fingers can pick up the fish.</summary>
        /// <param name="toggleOnlyDraggableComponent">Whether the fish keeps its layer and its angle.</param>
        public void ToggleDraggable(bool activate, bool toggleOnlyDraggableComponent)
        {
            if (transform == null || Draggable is not { } draggable) return;
            if (!toggleOnlyDraggableComponent)
            {
                transform.GameObject.Layer = activate ? LayerTable.OBJECT_INTERACTIVE : LayerTable.OBJECT_WITH_SELF;
                if (activate) TurnUpright();
            }
            draggable.IsEnabled = activate;
        }

        /// <summary>Makes the fish answer taps, and notice when something catches it.</summary>
        internal void Listen()
        {
            if (fishBase.flipOnTap && Tappable is { } tappable)
            {
                tappable.clickableCollider.IsEnabled = true;
                _stopListening += fishBase.WhenTapped(tappable, SwimOn);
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

        /// <summary>Makes the fish swim to a point that it chooses.</summary>
        private void SwimOn()
        {
            if (transform == null) return;
            toggleDirection = !toggleDirection;
            SwimTo(ChoosePoint());
        }

        private void SwimTo(Vector2 point)
        {
            isMoving = true;
            baitPosition = null;
            endValue = point;
            tween?.Kill();
            tween = transform.TweenPosition(point.WithZ(0), fishBase.ChooseSpeed(), reuse: tween)
                .SpeedBased().Eased(Ease.Linear).WhenComplete(_swimOn);
            TurnTo(point - transform.PositionXY);
        }

        private void TurnTo(Vector2 direction)
        {
            transform.LocalAngle = float.RadiansToDegrees(MathF.Atan2(direction.Y, direction.X));
            Picture?.FlipY = transform.LocalAngle is >= FLIPPED_FROM and <= FLIPPED_TO; // LocalAngle is never negative when it is read
        }

        private void TurnUpright()
        {
            transform.LocalRotation = Quaternion.Identity;
            Picture?.FlipY = false;
        }

        /// <summary>Chooses the next point: anywhere, or at the opposite edge of the water.</summary>
        private Vector2 ChoosePoint()
        {
            (Vector2 min, Vector2 max) = FindReach();
            Vector2 edge = toggleDirection ? max : min;
            return (moveOnX, moveOnY) switch
            {
                // Max comes last, so a fish that is longer than its water stays at the left and at the bottom.
                (true, true) => Vector2.Max(Vector2.Min(fishBase.GetRandomPosition(), max), min),
                (true, false) => new Vector2(edge.X, transform.Y),
                (false, true) => new Vector2(transform.X, edge.Y),
                (false, false) => endValue, // the fish stays where it was sent last
            };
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
