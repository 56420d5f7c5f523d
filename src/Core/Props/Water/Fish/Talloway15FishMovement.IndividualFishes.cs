namespace Framework.Custom;

public partial class Talloway15FishMovement
{
    /// <summary>One fish, and where it is swimming to.</summary>
    [Saved]
    public class IndividualFishes
    {
        // Degrees: it would swim on its back.
        private const float TURNED_FROM = 79;
        private const float TURNED_TO = 269;

        public Transform transform = null!;
        public bool isMoving;
        public Collider2D? fishCollider; // all of it stays in the water
        public bool initialized;

        [NotSaved] public Talloway15FishMovement fishBase = null!;
        [NotSaved] public Tween? tween;
        [NotSaved] public bool moveOnX;
        [NotSaved] public bool moveOnY;
        [NotSaved] public bool toggleDirection = true; // to the right, or up
        [NotSaved] public Vector2 endValue;

        internal Vector2? calledTo; // by a bait

        private readonly Action _arrive;
        private Action? _stopListening;

        public IndividualFishes() => _arrive = Arrive;

        /// <summary>On its way to a bait.</summary>
        internal bool IsCalled => isMoving && calledTo == endValue;

        private Draggable? Draggable => transform.GetComponent<Draggable>();

        private SpriteRenderer? Picture => transform.GetComponentBelow<SpriteRenderer>();

        private Clickable? Tappable => transform.GetComponentBelow<Clickable>(includeInactive: true);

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

        public void MovementTo(Vector2 point)
        {
            StopMovement();
            FishMovement(point);
        }

        /// <param name="point">The origin lets it choose for itself.</param>
        public void FishMovement(Vector2 point)
        {
            if (transform == null) return;
            isMoving = true;
            toggleDirection = !toggleDirection;
            tween?.Kill();
            if (point.LengthSquared() < 1e-10f) GetMovementPosition();
            else endValue = point;
            tween = transform.TweenPosition(endValue.WithZ(0), fishBase.SpeedInterval, reuse: tween)
                .SpeedBased().Eased(Ease.Linear).WhenComplete(_arrive);
            TurnTo(endValue - transform.PositionXY);
        }

        /// <summary>Lets a finger pick it up, or keeps it from that.</summary>
        /// <param name="toggleOnlyDraggableComponent">It keeps its layer, and the way it lies.</param>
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

        /// <summary>To a tap, and to whatever catches it.</summary>
        internal void Listen()
        {
            if (fishBase.flipOnTap && Tappable is { } tappable)
            {
                tappable.clickableCollider.IsEnabled = true;
                _stopListening += fishBase.WhenTapped(tappable, () => MovementTo(default));
                _stopListening += () => tappable.clickableCollider.OrNone()?.IsEnabled = false;
            }
            if (Draggable is { } body) _stopListening += fishBase.WhenPutAway(body.GetComponent<DraggableSocketHandler>(), Catch);
        }

        internal void StopListening()
        {
            _stopListening?.Invoke();
            _stopListening = null;
        }

        private void Catch(Socket socket)
        {
            StopMovement();
            StopListening();
            transform.GameObject.Layer = LayerTable.OBJECT_INTERACTIVE;
        }

        private void Arrive()
        {
            isMoving = false;
            FishMovement(default);
        }

        private void TurnTo(Vector2 way)
        {
            transform.LocalAngle = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
            Picture?.FlipY = transform.LocalAngle is >= TURNED_FROM and <= TURNED_TO;
        }

        private void GetMovementPosition()
        {
            if (moveOnX && moveOnY)
            {
                endValue = fishBase.GetRandomPosition();
                LimitMovementPosition();
            }
            else if (moveOnX)
            {
                (Vector2 min, Vector2 max) = Reach();
                endValue = new Vector2(toggleDirection ? max.X : min.X, transform.Y);
            }
            else if (moveOnY)
            {
                (Vector2 min, Vector2 max) = Reach();
                endValue = new Vector2(transform.X, toggleDirection ? max.Y : min.Y);
            }
        }

        // In this order: a fish that is longer than its water keeps to its left and its foot.
        private void LimitMovementPosition()
        {
            (Vector2 min, Vector2 max) = Reach();
            endValue = Vector2.Max(Vector2.Min(endValue, max), min);
        }

        /// <summary>How far its middle gets while all of it stays in the water.</summary>
        private (Vector2 Min, Vector2 Max) Reach()
        {
            Bounds water = fishBase.waterCollider.Bounds;
            Vector2 half = fishCollider.OrNone()?.Bounds.Extents.XY() ?? default;
            Vector2 offset = fishCollider.OrNone()?.Offset ?? default;
            return (water.Min.XY() + half - offset, water.Max.XY() - half - offset);
        }
    }
}
