namespace Framework.Actions;

public partial class ActionModuleTransformCurves
{
    /// <summary>One property of the transform, such as its position, and the curves along which it changes.</summary>
    [Saved]
    public class Module
    {
        public bool enabled = true;
        public AnimationType type;
        public bool separateSets; // a revert follows curveRevert, and not the curves of an execute backwards
        public RotateMode rotateMode;
        public Vector2 value; // where an execute goes: units, degrees clockwise in x, or factors
        public Vector2 origin; // where a revert goes, in the same measure. Not for scales, which go back to 1.
        public Vector2 difference; // only the save format asks for this
        public Curves? curveExecute;
        public Curves? curveRevert;
        public float savedProgress; // the seconds that the run had lasted when the room was saved

        public Tween? tweener; // of both axes, or only of y if they have a tween each

        private Tween? _tweenerOfX; // null if one tween changes both axes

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

        /// <summary>Goes on where the run had got to when the room was saved. Does nothing for a new run.</summary>
        internal void SkipSavedProgress()
        {
            if (savedProgress == 0) return;
            _tweenerOfX?.GoTo(savedProgress);
            tweener?.GoTo(savedProgress);
            savedProgress = 0;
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
