namespace Framework.Extensions;

// Condiments: sauces and toppings that were put on the food. With each bite they move onto what is left of it.
public sealed partial class FoodItem
{
    private IEnumerable<Condiment> Condiments => (condiments ?? []).OfType<Condiment>();

    public void EnableCondiment(KeyTag? keyTag) => SetCondiment(keyTag, enable: true);

    public void DisableCondiment(KeyTag? keyTag) => SetCondiment(keyTag, enable: false);

    /// <summary>Shows or hides every condiment of one kind.</summary>
    public void SetCondiment(KeyTag? keyTag, bool enable)
    {
        foreach (Condiment condiment in Condiments)
        {
            if (condiment.keyTag == keyTag) Set(condiment, enable);
        }
    }

    public void EnableAllCondiments()
    {
        foreach (Condiment condiment in Condiments) Set(condiment, enable: true);
    }

    private void DisableAllCondiments()
    {
        foreach (Condiment condiment in Condiments) Set(condiment, enable: false);
    }

    private void Set(Condiment condiment, bool enable)
    {
        if (condiment.spriteRenderer.OrNone() is not { } picture || picture.IsEnabled == enable) return;
        if (enable) condiment.Place(Bites?.currentIndex ?? 0);
        picture.SetUnlitColor(condiment.color);
        picture.IsEnabled = condiment.wasActivated = enable;
    }

    private void PlaceCondiments(int state)
    {
        foreach (Condiment condiment in Condiments)
        {
            if (condiment.wasActivated) condiment.Place(state);
        }
    }

    /// <summary>A sauce or a topping that can be put on the food.</summary>
    [Saved]
    public class Condiment
    {
        public KeyTag? keyTag;
        public SpriteRenderer? spriteRenderer;
        public Color color;
        public CondimentTransformHandler[]? positionAndScale; // one for each picture of the food
        public bool wasActivated; // the condiment is on the food

        /// <summary>Moves the condiment onto what is left of the food.</summary>
        /// <param name="state">The index of the food's picture. If that has no place for the condiment, nothing moves.</param>
        internal void Place(int state)
        {
            if (spriteRenderer == null || positionAndScale?.ElementAtOrDefault(state) is not { } place) return;
            spriteRenderer.Transform.LocalPosition = place.localPosition.WithZ(0);
            spriteRenderer.Transform.LocalScale = place.localScale.WithZ(0);
        }
    }

    /// <summary>Where a condiment lies in one picture of its food.</summary>
    [Saved]
    public class CondimentTransformHandler
    {
        public Vector2 localPosition;
        public Vector2 localScale = Vector2.One;
    }
}
