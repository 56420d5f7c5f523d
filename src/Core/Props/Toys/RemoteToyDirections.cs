namespace Framework.Extensions;

public class RemoteToyDirections
{
    public enum Directions { Left = 0, Right = 1, Up = 2, Down = 3 }
}
