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
        private const float LONGEST_MOVE_SECONDS = 5; // tall things, which bob further, would seem to stand still otherwise

        public Draggable draggable = null!;
        public float collisionYOffset; // only the save format asks for it
        public AnimationCurve? animationCurve; // a copy of the water's value; only the save format asks for it
        public float fallYClamp; // a copy, as above
        public float velocityValue; // only the save format asks for it
        public float colliderQuarterValue; // the code calls it UpperY
        public float colliderHalfValue; // the code calls it LowerY
        public float floatingSpeed; // a copy, as above
        public float fallSpeed; // a copy, as above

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

        /// <summary>The upper one of the two heights in the world between which the thing bobs.</summary>
        private float UpperY
        {
            get => colliderQuarterValue;
            set => colliderQuarterValue = value;
        }

        /// <summary>The lower one of these heights.</summary>
        private float LowerY
        {
            get => colliderHalfValue;
            set => colliderHalfValue = value;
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
            draggable.Transform.Y = UpperY;
            Bob();
        }

        /// <summary>Leaves the thing where it is, and stops listening to it.</summary>
        internal void Stop()
        {
            _movement?.Kill();
            if (draggable is null) return; // a damaged save has lost it
            draggable.onPointerDown -= StopUnderFinger;
            draggable.onPointerUp -= DipAfterTap;
        }

        private void Listen()
        {
            Stop(); // otherwise, a thing that starts to bob again would be listened to twice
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

        /// <summary>
        /// Finds out between which heights the thing bobs, wherever it is now. A toy is under water by a quarter to a half of its height.
        /// For people, the water says the heights.
        /// </summary>
        private void Measure()
        {
            CopyValuesOfWater();
            if (IsPerson)
            {
                UpperY = objectFloating.Transform.Y;
                LowerY = UpperY - objectFloating.characterFloatingSubstractionValue;
            }
            else
            {
                float height = draggable.draggableCollider.Bounds.Size.Y;
                UpperY = StandingOnWaterY - height / 4;
                LowerY = StandingOnWaterY - height / 2;
            }
        }

        private void CopyValuesOfWater()
        {
            animationCurve = objectFloating.animationCurve;
            fallYClamp = objectFloating.fallYClamp;
            floatingSpeed = objectFloating.floatingSpeed;
            fallSpeed = objectFloating.fallSpeed;
        }

        private void Dip()
        {
            StopPet();
            MoveTo(FindDipY(draggable.Transform.Y), objectFloating.fallSpeed).WhenComplete(Rise);
            objectFloating.PlaySplash(IsPerson);
        }

        /// <summary>Finds the height to which the thing dips.</summary>
        /// <param name="y">Where it is now.</param>
        private float FindDipY(float y)
        {
            float lowestDipY = objectFloating.fallYClamp;
            if (y < lowestDipY) return y; // it is too deep already, and only comes up

            float dipY = MathF.Min(y - DIP_DEPTH, LowerY); // a tall thing must dip deeper than it floats, to come up again
            return MathF.Max(dipY, lowestDipY);
        }

        private void Rise()
        {
            Measure(); // the water may have gone up or down during the dip
            MoveTo(UpperY, objectFloating.fallSpeed).Eased(Ease.Linear).WhenComplete(Bob);
        }

        private void Bob()
        {
            Measure();
            MoveTo(LowerY, objectFloating.floatingSpeed).Eased(objectFloating.animationCurve).Looping();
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

        /// <summary>Keeps a pet from walking or doing tricks on the water. Does nothing to other things.</summary>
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
