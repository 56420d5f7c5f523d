namespace Framework.Extensions;

public partial class Limbs
{
    /// <summary>One part that dangles. Its angles are those of the world, in degrees.</summary>
    [Saved]
    public class Module
    {
        // Degrees; a difference of quaternions.
        private const float CLOSE_ENOUGH = 0.1f;
        private const float UNSEEN_TURN = 1e-5f;

        public bool active = true;
        public Transform? transform;
        public float defaultRotation;
        public float capturedRotation;
        public float lowerLimit = -45;
        public float upperLimit = 45;
        public bool discreetUpdate = true; // it is left alone once it has arrived
        public float rotationSpeed = 1;
        public float horizontalBalance; // the side that it hangs on: below 0 is the picture's left
        public bool mirrorInertia;
        public float offset;
        public Transform? lookAtTransform;
        [NotSaved] public float lastAngle;

        public Module() { }

        public Module(Transform transform, float defaultRotation, float lowerLimit, float upperLimit, float rotationSpeed,
            float horizontalBalance, bool mirrorInertia, bool discreetUpdate)
        {
            this.transform = transform;
            this.defaultRotation = defaultRotation;
            capturedRotation = defaultRotation;
            this.lowerLimit = lowerLimit;
            this.upperLimit = upperLimit;
            this.rotationSpeed = rotationSpeed;
            this.horizontalBalance = horizontalBalance;
            this.mirrorInertia = mirrorInertia;
            this.discreetUpdate = discreetUpdate;
        }

        /// <summary>One step towards rest.</summary>
        public bool Rotate(float speed, bool relativeInertia, bool flipped) =>
            Rotate(speed, defaultRotation, relativeInertia, flipped);

        /// <summary>One step towards the angle, or towards what it looks at.</summary>
        /// <returns>Whether it was turned.</returns>
        public bool Rotate(float speed, float angle, bool relativeInertia, bool flipped)
        {
            if (!active || transform == null) return false;
            if (relativeInertia && mirrorInertia) angle = -angle;
            if (lookAtTransform != null) angle = AngleOf(lookAtTransform.PositionXY - transform.PositionXY);
            if (discreetUpdate && MathF.Abs(lastAngle - angle) < CLOSE_ENOUGH) return false;

            // A limb at rest is not written to: its colliders would be worked out anew in every frame.
            Quaternion from = transform.Rotation;
            Quaternion to = Rotations.Lerp(from, Rotations.AboutZ(SafeAngle(angle, flipped)), rotationSpeed * speed);
            if ((to - from).Length() > UNSEEN_TURN) transform.Rotation = to;
            lastAngle = transform.Angle;
            return true;
        }

        public float SafeAngle(float angle, bool flipped) =>
            MathF.Min(MathF.Max(offset + angle, lowerLimit), upperLimit) * (flipped ? -1 : 1);

        internal void TurnTo(float angle) => transform!.Rotation = Rotations.AboutZ(angle);

        private float AngleOf(Vector2 way)
        {
            float angle = way.Heading();
            return angle < 0 && horizontalBalance > 0 ? 360 - angle : angle;
        }
    }
}
