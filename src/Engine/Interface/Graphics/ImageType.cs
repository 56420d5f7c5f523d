namespace Engine;

/// <summary>How an <see cref="Image"/> fills its rectangle with a sprite.</summary>
public enum ImageType
{
    /// <summary>The sprite is stretched.</summary>
    Simple,

    /// <summary>The sprite's borders keep their width, and the rest is stretched.</summary>
    Sliced,

    /// <summary>The sprite's borders keep their width, and the rest is repeated.</summary>
    Tiled,

    /// <summary>Only a part of the sprite is shown, as in a progress bar or a clock.</summary>
    Filled,
}

/// <summary>
/// How the shown part of a filled image grows: as a bar, or as a piece of pie whose hub lies in a corner (90 degrees), in the middle of
/// an edge (180) or at the centre (360).
/// </summary>
public enum FillMethod { Horizontal, Vertical, Radial90, Radial180, Radial360 }

/// <summary>
/// The side at which the shown part of a filled image begins. A bar that can't begin at this side begins at the left or the bottom. The
/// hub of a quarter pie lies in the corner that comes next, clockwise, after the middle of this side.
/// </summary>
/// <remarks><see cref="ImageFill"/> relies on the order, which is counter-clockwise.</remarks>
public enum FillOrigin { Bottom, Right, Top, Left }
