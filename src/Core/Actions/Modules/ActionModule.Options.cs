namespace Framework.Actions;

// The choices that content has when it moves, turns or scales something. The numbers are saved.
public abstract partial class ActionModule
{
    /// <summary>Whether a position or an angle is given relative to the parent, or in the world.</summary>
    public enum PosRotType { Local = 0, World = 1 }

    /// <summary>Where each execute and each revert goes.</summary>
    public enum AnimateType
    {
        /// <summary>An execute always goes to one value, and a revert to another.</summary>
        Simple = 0,

        /// <summary>Each execute goes a step further than the last, and each revert takes one step back.</summary>
        AccumulativeOffset = 1,

        /// <summary>Like <see cref="AccumulativeOffset"/>, but the value to which a revert goes moves by the same steps.</summary>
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

    /// <summary>Whether a target may become smaller and larger when it is scaled to a wanted width or height.</summary>
    public enum SizingType { ShrinkAndStretch = 0, ShrinkOnly = 1, StretchOnly = 2 }

    /// <summary>Only the save format asks for this.</summary>
    public enum DynamicType { ShrinkOnly = 0, StretchOnly = 1 }
}
