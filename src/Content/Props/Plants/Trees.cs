namespace Content.Plants;

/// <summary>The trees of any outdoor scenery.</summary>
public static class Trees
{
    private static readonly Asset<GameObject> _apple = Toy.FoodTemplate("Picked apple", Icons.RedApple, high: 40);

    /// <summary>A tree that rustles at a touch, which wakes whoever lives in it.</summary>
    public static Piece AddTree(this Backdrop scenery, Picture picture, float x, SoundAsset dweller)
    {
        float top = -Board.Pixels(picture.DrawnArea.Max.Y);
        Piece tree = scenery.Thing("Tree", x, scenery.Location.GroundLine).Layers(picture).BeyondLamps()
            .SnowCap(-36, 36, top + 14);
        tree.TouchArea(0, top + 140, Board.Pixels(picture.DrawnArea.Width) * 0.85f, 270)
            .Pressed().Swings(degrees: 2).Sounds(Sounds.Tap.Rustle).Sounds(dweller).Puffs(Puff.Leaves, 0, top + 60);
        return tree;
    }

    /// <summary>The same, and a finger among its apples picks one.</summary>
    public static void AddAppleTree(this Backdrop scenery, float x, SoundAsset dweller) =>
        scenery.AddTree(Pictures.Street.TreeApple, x, dweller).Thing("Apples", 5, -325).TouchArea(0, 0, 210, 140)
            .Dispenses(_apple).Sounds(Sounds.Tap.Rustle).Puffs(Puff.Leaves);
}
