using Framework.Extensions;
using Framework.Extensions.Pets;

namespace Framework.Custom;

public partial class Talloway15ObjectFloatingOnCollider
{
    /// <summary>One thing or person on the water. A taller thing lies deeper, and bobs more slowly.</summary>
    [Saved]
    public class DraggableTween
    {
        private const float DIP_DEPTH = 0.3f; // units; tall things dip deeper
        private const float LONGEST_MOVE_SECONDS = 5;

        public Draggable draggable = null!;
        public float collisionYOffset; // only the save format asks for it
        public AnimationCurve? animationCurve; // copied from the water by Measure, as fallYClamp, floatingSpeed and fallSpeed
        public float fallYClamp;
        public float velocityValue; // only the save format asks for it

        // The upper and the lower height in the world between which the thing bobs. A toy is under water by a quarter and by half of its
        // height then.
        public float colliderQuarterValue;
        public float colliderHalfValue;

        public float floatingSpeed;
        public float fallSpeed;

        public Talloway15ObjectFloatingOnCollider objectFloating = null!; // the water

        private Tween? _movement;

        public DraggableTween() { }

        public DraggableTween(Draggable draggable, Talloway15ObjectFloatingOnCollider objectFloating)
        {
            this.draggable = draggable;
            this.objectFloating = objectFloating;
            collisionYOffset = draggable.Transform.Y;
            Measure();
            Listen();
        }

        private bool IsPerson => draggable.GetComponent<CharacterController>() is not null;

        /// <summary>The height that the thing would have if its lowest point were on the surface.</summary>
        private float StandingOnWaterY =>
            draggable.Transform.Y - draggable.FootY + objectFloating._waterCollider!.Bounds.Max.Y;

        /// <summary>Makes the thing dip in from the surface, come up and bob.</summary>
        internal void FallIn()
        {
            draggable.Transform.Y = StandingOnWaterY;
            Dip();
        }

        /// <summary>Makes the thing bob without a dip, such as after the room has been loaded.</summary>
        internal void Restart()
        {
            Measure(); // the water may have gone up or down since the room was saved
            Listen();
            draggable.Transform.Y = colliderQuarterValue;
            Bob();
        }

        internal void Stop()
        {
            _movement?.Kill();
            if (draggable is null) return;
            draggable.onPointerDown -= StopUnderFinger;
            draggable.onPointerUp -= DipAfterTap;
        }

        private void Listen()
        {
            Stop(); // or the thing might be listened to twice
            draggable.onPointerDown += StopUnderFinger;
            draggable.onPointerUp += DipAfterTap;
        }

        private void StopUnderFinger(DownInputData press) => _movement?.Kill();

        // A thing that was carried away has left the water before this, and no longer listens.
        private void DipAfterTap(UpInputData release)
        {
            collisionYOffset = draggable.Transform.Y;
            Measure();
            Dip();
        }

        /// <summary>Finds out between which heights the thing bobs, and how the water moves it.</summary>
        private void Measure()
        {
            animationCurve = objectFloating.animationCurve;
            fallYClamp = objectFloating.fallYClamp;
            floatingSpeed = objectFloating.floatingSpeed;
            fallSpeed = objectFloating.fallSpeed;
            if (IsPerson)
            {
                colliderQuarterValue = objectFloating.Transform.Y;
                colliderHalfValue = colliderQuarterValue - objectFloating.characterFloatingSubstractionValue;
            }
            else
            {
                float height = draggable.draggableCollider.Bounds.Size.Y;
                colliderQuarterValue = StandingOnWaterY - height / 4;
                colliderHalfValue = StandingOnWaterY - height / 2;
            }
        }

        private void Dip()
        {
            StopPet();
            float y = draggable.Transform.Y;
            float dipY = MathF.Min(y - DIP_DEPTH, colliderHalfValue); // a tall thing must dip deeper than it floats, to come up again
            float lowestY = MathF.Min(fallYClamp, y); // a thing that is already deeper than the limit is not lifted to it
            MoveTo(MathF.Max(dipY, lowestY), fallSpeed).WhenComplete(Rise);
            objectFloating.PlaySplash(IsPerson);
        }

        private void Rise()
        {
            Measure(); // the water may have gone up or down during the dip
            MoveTo(colliderQuarterValue, fallSpeed).Eased(Ease.Linear).WhenComplete(Bob);
        }

        private void Bob()
        {
            Measure();
            MoveTo(colliderHalfValue, floatingSpeed).Eased(animationCurve).Looping();
        }

        private Tween MoveTo(float y, float speed)
        {
            _movement?.Kill();
            float distance = y - draggable.Transform.Y;
            float seconds = MathF.Min(MathF.Abs(distance) / speed, LONGEST_MOVE_SECONDS);

            // This moves the local position, so that the thing goes along if the water goes up or down.
            _movement = draggable.Transform.TweenLocalY(draggable.Transform.LocalY + distance, seconds);
            return _movement;
        }

        /// <summary>Keeps a pet from walking or doing tricks on the water.</summary>
        private void StopPet()
        {
            if (!draggable.GetComponent(out PetAnimator? animator)) return;
            animator.SetToIdle();
            if (!draggable.GetComponent(out PetBase? pet)) return;
            pet.StopMovement();
            pet.StopMovementAnimation();
            pet.StopTrick();
            pet.ChangeState(StateType.Standing);
            draggable.Rest();
        }
    }
}
