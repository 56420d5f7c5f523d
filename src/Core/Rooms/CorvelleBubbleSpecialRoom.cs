namespace Framework.Extensions;

/// <summary>A hub room, from which a child reaches the family's other games.</summary>
[Saved]
public class CorvelleBubbleSpecialRoom : Room
{
    public bool hasSpecialBook = true; // whether this is the hub that the game looks for among its rooms
}
