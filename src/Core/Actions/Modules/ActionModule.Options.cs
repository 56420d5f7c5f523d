namespace Framework.Actions;

// The choices of the transform modules. The numbers are saved.
public abstract partial class ActionModule
{
    public enum PosRotType { Local = 0, World = 1 }

    public enum AnimateType
    {
        /// <summary>Always between the same two values.</summary>
        Simple = 0,

        /// <summary>Each execute goes a step further than the last.</summary>
        AccumulativeOffset = 1,

        /// <summary>Both ends move by a step with each run.</summary>
        Shifting = 2,

        /// <summary>By the value, from wherever the target is.</summary>
        ChangeBy = 3,
    }

    public enum ScaleType
    {
        UniformScale = 0, FreeScale = 1, UniformWidthSize = 2, UniformHeightSize = 3, DynamicSize = 4, FixedSize = 5,
    }

    public enum SizingType { ShrinkAndStretch = 0, ShrinkOnly = 1, StretchOnly = 2 }

    public enum DynamicType { ShrinkOnly = 0, StretchOnly = 1 }
}
