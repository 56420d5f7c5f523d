using static Content.Pictures.Kitchen;

namespace Content.Cooking;

/// <summary>A blender that whirls its fruit.</summary>
public static class Blenders
{
    public static void AddBlender(this Piece counter, float x, float y)
    {
        Piece blender = counter.Thing("Blender", x, y).Shadow(40, 5).Layers(BlenderBack);
        Piece fruit = blender.Thing("Fruit", 0, -78);
        fruit.Put(Icons.Strawberry, -8, 22).High(24);
        fruit.Put(Icons.Banana, 4, 14).High(32);
        Piece lid = blender.Layers(BlenderFront).Put(BlenderLid);
        blender.Pressed().Wobbles().Spins(fruit, turns: 4, seconds: 2).Hops(lid, height: 30).Sounds(Sounds.Kitchen.Blender);
    }
}
