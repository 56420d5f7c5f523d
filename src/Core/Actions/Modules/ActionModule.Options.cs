namespace Framework.Actions;

// The choices that content has when it moves, turns or scales something. The numbers are saved.
public abstract partial class ActionModule
{
    /// <summary>Whether a position or an angle is given relative to the parent, or in the world.</summary>
    public enum PosRotType { Local = 0, World = 1 }

    /// <summary>
    /// Where each execute and each revert goes. Take for example a drawer that an execute moves to 5 and a revert to 0, with a step of 1.
    /// </summary>
    public enum AnimateType
    {
        /// <summary>Every execute goes to 5, and every revert to 0.</summary>
        Simple = 0,

        /// <summary>The executes go to 5, 6, 7 …. A revert goes to 0, and makes the next execute go one step less far.</summary>
        AccumulativeOffset = 1,

        /// <summary>Like <see cref="AccumulativeOffset"/>, but both ends move: after two executes, a revert goes to 2.</summary>
        Shifting = 2,

        /// <summary>An execute adds the value to whatever the target has at that moment, and a revert subtracts it.</summary>
        ChangeBy = 3,
    }

    /// <summary>What the numbers of a scale mean.</summary>
    public enum ScaleType
    {
        /// <summary>x is a factor for width and height.</summary>
        UniformScale = 0,

        /// <summary>x is a factor for the width, and y one for the height.</summary>
        FreeScale = 1,

        /// <summary>x is the wanted width in units. The height changes in proportion.</summary>
        UniformWidthSize = 2,

        /// <summary>y is the wanted height in units. The width changes in proportion.</summary>
        UniformHeightSize = 3,

        /// <summary>Only the save format asks for this: an execute logs a warning, and changes nothing.</summary>
        DynamicSize = 4,

        /// <summary>x and y are the wanted width and height in units.</summary>
        FixedSize = 5,
    }

    /// <summary>Whether a target may become smaller, larger or both when it is scaled to a wanted width or height.</summary>
    public enum SizingType { ShrinkAndStretch = 0, ShrinkOnly = 1, StretchOnly = 2 }

    /// <summary>Only the save format asks for this.</summary>
    public enum DynamicType { ShrinkOnly = 0, StretchOnly = 1 }
}
