namespace Content.Animals;

/// <summary>A butterfly that flutters up at a touch.</summary>
public static class Butterflies
{
    public static void AddButterfly(this Backdrop scenery, float x, float y)
    {
        Piece butterfly = scenery.Thing("Butterfly", x, y).AtDepth(y), wings = butterfly.Thing("Wings");
        wings.Put(Icons.Butterfly).High(36);
        butterfly.Always().Sways(wings, degrees: 16, seconds: 0.9f);
        butterfly.Pressed().Hops(height: 220, sideways: 70, seconds: 1.8f).Sounds(Sounds.Animal.Wings).Puffs(Puff.Sparkles);
    }
}
