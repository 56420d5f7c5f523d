using Framework.Actions;

namespace Framework.Extensions;

/// <summary>Something to eat, and how far it is prepared.</summary>
public sealed class FoodItem : Behaviour
{
    public bool isPlated;
    public Condiment[]? condiments;
    public bool isCooked, isBurned;

    /// <summary>No bite is missing.</summary>
    public bool IsFull => GetComponent<ActionBaseAnimator>() is not { } bites || bites.currentIndex == 0;

    /// <summary>Something that can be put on it, and shows once it was.</summary>
    public class Condiment
    {
        public SpriteRenderer? spriteRenderer;
    }
}
