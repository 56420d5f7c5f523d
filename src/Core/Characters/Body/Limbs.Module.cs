namespace Framework.Extensions;

public partial class Limbs
{
    /// <summary>One arm or leg. All angles are in degrees, and are those in the world, not in the body.</summary>
    [Saved]
    public class Module
    {
        private const float CLOSE_ENOUGH = 0.1f; // degrees from the wanted angle
        private const float LEAST_TURN = 1e-5f; // the length of the difference of two quaternions; a smaller turn isn't seen

        public bool active = true; // whether the limb moves by itself
        public Transform? transform;
        public float defaultRotation; // the angle at rest
        public float capturedRotation; // the angle to which SetFromCapture turns the limb
        public float lowerLimit = -45;
        public float upperLimit = 45;
        public bool discreetUpdate = true; // once the limb has arrived at an angle, it isn't turned until another angle is wanted
        public float rotationSpeed = 1; // the share of the way that the limb turns in a second

        // How far the limb spreads when the body falls: 1 is a quarter turn. It is negative for the limbs on the left of the picture.
        public float horizontalBalance;

        public bool mirrorInertia; // the limb swings the other way if the body is mirrored
        public float offset; // is added to each wanted angle
        public Transform? lookAtTransform; // the thing at which the limb points, instead of swinging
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

        /// <summary>Turns the limb a little towards its angle at rest.</summary>
        public bool Rotate(float speed, bool relativeInertia, bool flipped) =>
            Rotate(speed, defaultRotation, relativeInertia, flipped);

        /// <summary>Turns the limb a little towards an angle, or towards the thing at which it points.</summary>
        /// <param name="speed">Is multiplied by the limb's own speed, which gives the share of the way that it turns now.</param>
        /// <param name="relativeInertia">Whether the angle is mirrored for a limb with <see cref="mirrorInertia"/>.</param>
        /// <param name="flipped">Whether the angle is mirrored after it was limited.</param>
        /// <returns>False if the limb is off, or at the angle already.</returns>
        public bool Rotate(float speed, float angle, bool relativeInertia, bool flipped)
        {
            if (!active || transform == null) return false;
            if (relativeInertia && mirrorInertia) angle = -angle;
            if (lookAtTransform != null) angle = AngleOf(lookAtTransform.PositionXY - transform.PositionXY);
            if (discreetUpdate && MathF.Abs(lastAngle - angle) < CLOSE_ENOUGH) return false;

            Quaternion from = transform.Rotation;
            Quaternion to = Rotations.Lerp(from, Rotations.AboutZ(SafeAngle(angle, flipped)), rotationSpeed * speed);
            bool isSeen = (to - from).Length() > LEAST_TURN;
            if (isSeen) transform.Rotation = to; // each change makes the physics work out the colliders anew
            lastAngle = transform.Angle;
            return true;
        }

        /// <summary>Keeps an angle within the limits of the limb.</summary>
        public float SafeAngle(float angle, bool flipped) =>
            MathF.Min(MathF.Max(offset + angle, lowerLimit), upperLimit) * (flipped ? -1 : 1);

        internal void TurnTo(float angle) => transform!.Rotation = Rotations.AboutZ(angle);

        private float AngleOf(Vector2 way)
        {
            float angle = way.Heading();
            bool isRightLimb = horizontalBalance > 0;
            return angle < 0 && isRightLimb ? 360 - angle : angle; // for a thing below it, a limb on the right goes to its upper limit
        }
    }
}
