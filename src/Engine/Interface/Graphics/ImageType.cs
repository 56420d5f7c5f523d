namespace Engine;

public enum ImageType { Simple, Sliced, Tiled, Filled }

/// <summary>How a filled image grows: as a bar, or as a fan from a corner, the middle of an edge or the centre.</summary>
public enum FillMethod { Horizontal, Vertical, Radial90, Radial180, Radial360 }

/// <summary>
/// The side at which a filled image begins. A bar across its direction starts at the left or the bottom;
/// a quarter fan stands in the corner that lies clockwise from the side.
/// </summary>
public enum FillOrigin { Bottom, Right, Top, Left }
