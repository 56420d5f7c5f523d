namespace Content;

/// <summary>A person's own right and left, as the direction in which that side lies in the picture.</summary>
public enum Side { Right = -1, Left = 1 }
