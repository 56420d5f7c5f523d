namespace Content;

/// <summary>
/// A person's own right or left. People face the child, so their right hand is on the left of the picture. The value is the direction in
/// which the side lies there: multiply an x by it to mirror a position.
/// </summary>
public enum Side { Right = -1, Left = 1 }
