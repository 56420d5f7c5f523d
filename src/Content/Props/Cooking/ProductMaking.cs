namespace Content.Cooking;

/// <summary>Sets up the components by which food machines make and colour their products.</summary>
internal static class ProductMaking
{
    /// <summary>Lets a spawner make a product at a point whenever its machine asks for one. The product doesn't fall from there.</summary>
    public static void MakesProductsAt(this SimpleSpawner maker, Transform point)
    {
        maker.spawnTransform = point;
        maker.spawnTimeLimit = 0; // the machine sees to it that products don't come too fast
        maker.beginFallAfter = false;
    }

    /// <summary>Adds the action by which a machine colours ice, which is drawn in white.</summary>
    public static void AddIceTint(this Piece piece) => piece.AddTint(seconds: 0).tint.mode = ActionModuleSpriteTint.Mode.ColorOnly;
}
