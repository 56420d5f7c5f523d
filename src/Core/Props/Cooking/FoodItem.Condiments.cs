namespace Framework.Extensions;

// Condiments: sauces and toppings that are put on the food. With each bite they move onto what is left of it.
public sealed partial class FoodItem
{
    private IEnumerable<Condiment> Condiments => (condiments ?? []).OfType<Condiment>();

    /// <summary>Puts every condiment with a certain tag on the food.</summary>
    public void EnableCondiment(KeyTag? keyTag) => SetCondiment(keyTag, enable: true);

    /// <summary>Takes every condiment with a certain tag off the food.</summary>
    public void DisableCondiment(KeyTag? keyTag) => SetCondiment(keyTag, enable: false);

    /// <summary>Puts every condiment with a certain tag on the food, or takes it off.</summary>
    /// <param name="keyTag">If null, the condiments without a tag are meant.</param>
    public void SetCondiment(KeyTag? keyTag, bool enable)
    {
        foreach (Condiment condiment in Condiments)
        {
            if (condiment.keyTag == keyTag) SetOnFood(condiment, enable);
        }
    }

    public void EnableAllCondiments()
    {
        foreach (Condiment condiment in Condiments) SetOnFood(condiment, true);
    }

    private void DisableAllCondiments()
    {
        foreach (Condiment condiment in Condiments) SetOnFood(condiment, false);
    }

    private void SetOnFood(Condiment condiment, bool isOnFood)
    {
        if (condiment.spriteRenderer.OrNone() is not { } picture || picture.IsEnabled == isOnFood) return;
        if (isOnFood) condiment.Place(Bites?.currentIndex ?? 0);
        picture.SetUnlitColor(condiment.color);
        picture.IsEnabled = isOnFood;
        condiment.wasActivated = isOnFood;
    }

    /// <param name="pictureIndex">The index of the food's picture on which the condiments have to lie.</param>
    private void PlaceCondiments(int pictureIndex)
    {
        foreach (Condiment condiment in Condiments)
        {
            if (condiment.wasActivated) condiment.Place(pictureIndex);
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
        /// <param name="pictureIndex">
        /// The index of the food's picture. If the condiment has no place in that picture, it stays where it is.
        /// </param>
        internal void Place(int pictureIndex)
        {
            if (spriteRenderer == null || positionAndScale?.ElementAtOrDefault(pictureIndex) is not { } place) return;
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
