namespace Framework.Extensions;

public partial class Limbs
{
    /// <summary>
    /// One arm or leg. Its angles are in degrees, and are those in the world: a limb at 0 hangs straight down, however the body is turned.
    /// </summary>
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
        public bool discreetUpdate = true; // a limb that has arrived at the wanted angle isn't turned any more
        public float rotationSpeed = 1; // each second, a limb that comes to rest turns by this many times the angle that is left

        // How far the limb spreads when the body falls: 1 is a quarter turn. The sign tells on which side of the picture the limb is: it is
        // negative on the left.
        public float horizontalBalance;

        public bool mirrorInertia; // the limb swings the other way if the body is mirrored; the game has no such limb
        public float offset; // is added to each wanted angle
        public Transform? lookAtTransform; // the thing for which the limb reaches, instead of swinging
        [NotSaved] public float lastAngle; // the angle after the last turn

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
        /// <inheritdoc cref="Rotate(float, float, bool, bool)"/>
        public bool Rotate(float step, bool mirrorsSwing, bool mirrorsPose) =>
            Rotate(step, defaultRotation, mirrorsSwing, mirrorsPose);

        /// <summary>Turns the limb a little towards an angle, or towards the thing for which it reaches.</summary>
        /// <param name="step">Times <see cref="rotationSpeed"/>, this is the share of the remaining angle by which the limb turns.</param>
        /// <param name="angle">The angle to which the limb swings if it reaches for nothing. It stops at its limits.</param>
        /// <param name="mirrorsSwing">Whether a limb with <see cref="mirrorInertia"/> swings to the opposite angle.</param>
        /// <param name="mirrorsPose">
        /// Whether the whole pose is mirrored: each limb turns to the opposite angle, and has its limits on the other side too.
        /// </param>
        /// <returns>False if the limb is off, or at the angle already.</returns>
        public bool Rotate(float step, float angle, bool mirrorsSwing, bool mirrorsPose)
        {
            if (!active || transform == null) return false;
            float swing = mirrorsSwing && mirrorInertia ? -angle : angle;
            float wantedAngle = lookAtTransform != null ? FindReach(lookAtTransform.PositionXY) : swing;

            // A limb that its limits or a mirrored pose keep from this angle never counts as arrived. It just isn't seen to turn any more.
            if (discreetUpdate && MathF.Abs(lastAngle - wantedAngle) < CLOSE_ENOUGH) return false;

            Quaternion from = transform.Rotation;
            Quaternion end = Rotations.AboutZ(SafeAngle(wantedAngle, mirrorsPose));
            Quaternion to = Rotations.Lerp(from, end, rotationSpeed * step);
            bool isSeen = (to - from).Length() > LEAST_TURN;
            if (isSeen) transform.Rotation = to; // each change makes the physics work out the colliders anew
            lastAngle = transform.Angle;
            return true;
        }

        /// <summary>Adds the limb's offset to an angle, and keeps the result within the limb's limits.</summary>
        /// <param name="isMirrored">Whether the opposite of the result is returned.</param>
        public float SafeAngle(float angle, bool isMirrored)
        {
            float safe = MathF.Min(MathF.Max(offset + angle, lowerLimit), upperLimit);
            return isMirrored ? -safe : safe;
        }

        internal void TurnTo(float angle) => transform!.Rotation = Rotations.AboutZ(angle);

        /// <summary>
        /// Returns the angle with which the limb reaches for something, which may be beyond its limits. An arm doesn't point exactly at the
        /// thing. For a lower thing, it stretches out as far as it can. For a higher one, the arm on the left of the picture hangs down,
        /// and the other one stretches out further the steeper the way to the thing is.
        /// </summary>
        private float FindReach(Vector2 target)
        {
            // From -180 to 180 degrees; 0 is to the right, and lower things have a negative heading. Taken as the angle of a limb, that
            // stretches out the arm on the left, whose lower limit is far out. The other arm stretches out to its upper limit.
            float heading = (target - transform!.PositionXY).Heading();
            bool isLower = heading < 0;
            bool isLimbOnRight = horizontalBalance > 0;
            return isLower && isLimbOnRight ? float.PositiveInfinity : heading;
        }
    }
}
