namespace Framework.Extensions;

/// <summary>The directions in which a toy with a remote control can drive.</summary>
public class RemoteToyDirections
{
    public enum Directions { Left = 0, Right = 1, Up = 2, Down = 3 }
}
