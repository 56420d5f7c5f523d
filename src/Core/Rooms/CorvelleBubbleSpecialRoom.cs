namespace Framework.Extensions;

/// <summary>A hub room, from which a child reaches the family's other games.</summary>
[Saved]
public class CorvelleBubbleSpecialRoom : Room
{
    public bool hasSpecialBook = true; // whether the bubble of this game leads to this hub, and not to another
}
