using Framework.Extensions;
using Framework.Extensions.Pets;

namespace Framework.Custom;

public partial class Talloway15ObjectFloatingOnCollider
{
    /// <summary>One thing on the water. The taller it is, the deeper it lies, and the slower it bobs.</summary>
    [Saved]
    public class DraggableTween
    {
        private const float LEAST_DIP = 0.3f; // units
        private const float DIP_FOR_VELOCITY = 0.1f; // units
        private const float HIGHEST = 100; // units
        private const float LONGEST = 5; // seconds

        public Draggable draggable = null!;
        public float collisionYOffset; // where it lay when it last went in; only the save format asks for it
        public AnimationCurve? animationCurve;
        public float fallYClamp;
        public float velocityValue;
        // It bobs from here to there.
        public float colliderQuarterValue;
        public float colliderHalfValue;
        public float floatingSpeed;
        public float fallSpeed;
        public Talloway15ObjectFloatingOnCollider objectFloating = null!;

        private Tween? tween;

        public DraggableTween() { }

        public DraggableTween(Draggable draggable, Talloway15ObjectFloatingOnCollider objectFloating)
        {
            this.draggable = draggable;
            this.objectFloating = objectFloating;
            collisionYOffset = draggable.Transform.Y;
            Measure();
            Listen();
        }

        private bool IsCharacter => draggable.GetComponent<CharacterController>() is not null;

        internal void FallIn()
        {
            draggable.Transform.Y = StandingOnWater;
            Dip();
        }

        /// <summary>After a load. The water itself may have gone up or down since.</summary>
        internal void Restart()
        {
            Listen();
            Measure();
            draggable.Transform.Y = colliderQuarterValue;
            Bob();
        }

        internal void Stop()
        {
            tween?.Kill();
            if (draggable is null) return;
            draggable.onPointerDown -= Draggable_OnPointerDown;
            draggable.onPointerUp -= Draggable_OnPointerUp;
        }

        /// <summary>Its height if its foot were on the surface.</summary>
        private float StandingOnWater =>
            draggable.Transform.Y - draggable.GetLowestPoint + objectFloating.floatingCollider!.Bounds.Max.Y;

        private void Listen()
        {
            Stop();
            draggable.onPointerDown += Draggable_OnPointerDown;
            draggable.onPointerUp += Draggable_OnPointerUp;
        }

        private void Draggable_OnPointerDown(DownInputData press) => tween?.Kill();

        // It was only tapped, or it would have left.
        private void Draggable_OnPointerUp(UpInputData release)
        {
            collisionYOffset = draggable.Transform.Y;
            Measure();
            Dip();
        }

        private void Measure()
        {
            animationCurve = objectFloating.animationCurve;
            fallYClamp = objectFloating.fallYClamp;
            floatingSpeed = objectFloating.floatingSpeed;
            fallSpeed = objectFloating.fallSpeed;
            if (IsCharacter)
            {
                colliderQuarterValue = objectFloating.Transform.Y;
                colliderHalfValue = colliderQuarterValue - objectFloating.characterFloatingSubstractionValue;
            }
            else
            {
                float height = draggable.draggableCollider.Bounds.Size.Y;
                colliderQuarterValue = StandingOnWater - height / 4;
                colliderHalfValue = StandingOnWater - height / 2;
            }
        }

        private void Dip()
        {
            StandStill();
            float depth = MathF.Max(DIP_FOR_VELOCITY * MathF.Abs(velocityValue), LEAST_DIP);
            float lowest = MathF.Min(draggable.Transform.Y - depth, colliderHalfValue); // or a tall thing would not come up
            Move(Math.Clamp(lowest, MathF.Min(fallYClamp, draggable.Transform.Y), HIGHEST), fallSpeed).WhenComplete(Rise);
            objectFloating.Splash(IsCharacter);
        }

        // The water may have gone up or down since it fell in.
        private void Rise()
        {
            Measure();
            Move(colliderQuarterValue, fallSpeed).Eased(Ease.Linear).WhenComplete(Bob);
        }

        private void Bob()
        {
            Measure();
            Move(colliderHalfValue, floatingSpeed).Eased(animationCurve).Looping();
        }

        private Tween Move(float to, float speed)
        {
            tween?.Kill();
            float way = to - draggable.Transform.Y;
            float seconds = MathF.Min(MathF.Abs(way) / speed, LONGEST);
            return tween = draggable.Transform.TweenLocalY(draggable.Transform.LocalY + way, seconds); // it goes along with the water
        }

        // A pet neither walks on the water nor hops there.
        private void StandStill()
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
