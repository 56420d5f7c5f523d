namespace Framework.Actions;

public partial class ActionModuleTransformCurves
{
    /// <summary>One property of the transform, such as its position, and the curves along which it changes.</summary>
    [Saved]
    public class Module
    {
        public bool enabled = true;
        public AnimationType type;
        public bool separateSets; // a revert has curves of its own, curveRevert; if not, it follows curveExecute too
        public RotateMode rotateMode;

        // For a position, these are in units. For a rotation, x is in degrees clockwise. For a scale, they are factors, and only for the
        // execute: a revert goes to 1.
        public Vector2 value; // where an execute goes
        public Vector2 origin; // where a revert goes
        public Vector2 difference; // nothing reads this; only the save format asks for it

        public Curves? curveExecute;
        public Curves? curveRevert;
        public float savedProgress; // how many seconds of the run had passed when the room was saved; only a run that is resumed reads this

        public Tween? tweener; // of both axes, or only of y if each axis has a tween

        private Tween? _tweenerOfX; // null if one tween changes both axes

        /// <summary>Whether the property is a single number, which is kept in x.</summary>
        public bool UseOnlyX => type is AnimationType.Rotation or AnimationType.LocalRotation or AnimationType.UniformScale;

        /// <summary>Remembers the tween of the present run.</summary>
        internal void TrackTween(Tween? tween) => TrackTweens(x: null, tween);

        /// <summary>Remembers the tweens of the present run if each axis has one.</summary>
        internal void TrackTweens(Tween? x, Tween? y)
        {
            _tweenerOfX = x;
            tweener = y;
        }

        internal void Kill()
        {
            _tweenerOfX?.Kill();
            tweener?.Kill();
        }

        /// <summary>Skips the delay and the first seconds of the present run.</summary>
        internal void GoTo(float seconds)
        {
            _tweenerOfX?.GoTo(seconds);
            tweener?.GoTo(seconds);
        }
    }

    /// <summary>For each axis, how far the change has got over time. Both are counted from 0 to 1.</summary>
    [Saved]
    public class Curves
    {
        public AnimationCurve? curveX = AnimationCurve.Linear();
        public AnimationCurve? curveY = AnimationCurve.Linear();
    }
}
