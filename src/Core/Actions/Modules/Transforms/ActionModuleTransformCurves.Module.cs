namespace Framework.Actions;

public partial class ActionModuleTransformCurves
{
    /// <summary>One property of the transform, and the curves that it follows.</summary>
    [Saved]
    public class Module
    {
        public bool enabled = true;
        public AnimationType type;
        public bool separateSets; // a revert has curves of its own
        public RotateMode rotateMode;
        public Vector2 value; // where an execute goes; angles are clockwise
        public Vector2 origin; // where a revert goes; scales go back to 1
        public Vector2 difference; // only the save format asks for it
        public Curves? curveExecute;
        public Curves? curveRevert;
        public float savedProgress; // seconds that its tween had run at the last save

        public Tween? tweener;

        private Tween? _tweenerOfX; // where x and y have a tween each

        public bool UseOnlyX => type is AnimationType.Rotation or AnimationType.LocalRotation or AnimationType.UniformScale;

        internal void Keep(Tween? only) => Keep(null, only);

        internal void Keep(Tween? x, Tween? y)
        {
            _tweenerOfX = x;
            tweener = y;
        }

        internal void Kill()
        {
            _tweenerOfX?.Kill();
            tweener?.Kill();
        }

        internal void SkipSavedProgress()
        {
            if (savedProgress == 0) return;
            _tweenerOfX?.GoTo(savedProgress);
            tweener?.GoTo(savedProgress);
            savedProgress = 0;
        }
    }

    /// <summary>Progress over time, both from 0 to 1, for each axis.</summary>
    [Saved]
    public class Curves
    {
        public AnimationCurve? curveX = AnimationCurve.Linear();
        public AnimationCurve? curveY = AnimationCurve.Linear();
    }
}
