using static Content.Pictures.Studio;

namespace Content.Art;

/// <summary>A wall to paint in one colour, and the buckets of paint for it, each with a brush.</summary>
public static class PaintWalls
{
    private const float BRISTLES_TO_PIVOT = 40; // pixels by which the brush's pictures are moved down, to have its pivot in its bristles

    private static readonly Asset<KeyTag> _brush = Tags.DefineKind("Wall brush");
    private static readonly Asset<Material> _wetPaint =
        new("Materials/Brush trail", () => new Material { MainTexture = BrushTrail.Value.Texture });
    private static readonly Asset<GameObject> _trail = new("Studio/Brush trail", MakeTrail);

    /// <summary>Adds a wall that slowly takes the colour of a brush that is moved over it.</summary>
    public static void AddPaintWall(this Stage room, float x, float y)
    {
        Piece frame = room.AddFurniture("Paint wall", x, y, shadowRadius: 194);
        Piece wall = frame.Put(PaintWall).LitByLamps().Tinted(Color.Hex(0xffe9a8));
        frame.Put(PaintWallFrame).WobblesWhenTapped(Sounds.Tap.Wood);
        WallPainting painting = wall.Add<WallPainting>();

        // The zone is smaller than the wall, so that the bristles are on the wall whenever any part of the brush is over the zone.
        painting.paintZone = Holder.AddZone<Zone>(frame.AddGroup("Reach"), Board.Box(0, -118, width: 272, height: 164));
        painting.brushKeyTag = _brush;
        painting.trailPrefab = _trail;
        painting.paintSound = Sounds.Studio.Brush;
    }

    /// <summary>Adds a bucket of paint with its brush in it.</summary>
    public static void AddPaintBucket(this Stage room, int color, float x, float y)
    {
        Color paint = Color.Hex(color);
        Piece bucket = room.AddFurniture("Paint bucket", x, y, shadowRadius: 44).Layers(BucketBack);
        bucket.Put(BucketPaint).Tinted(paint);
        Holder inside = bucket.AddContainer(0, -36, width: 70, reachAbove: 160);
        inside.AddToy(NewBrush(paint));
        bucket.Put(BucketFront);
        bucket.Put(BucketDrip).Tinted(paint);
        bucket.Pressed().Wobbles().Sounds(Sounds.Tap.Plop).Puffs(Puff.Bubbles, 0, -70);
    }

    private static Toy NewBrush(Color paint)
    {
        var brush = new Toy("Wall brush", Stuff.Wood, look =>
        {
            look.Put(WallBrushHair, 0, BRISTLES_TO_PIVOT).Tinted(paint);
            look.Put(WallBrush, 0, BRISTLES_TO_PIVOT);
        });
        brush.Root.Add<DataHolderColor>().values = [paint]; // where the wall reads the colour of the brush
        return brush.OfKind(_brush);
    }

    /// <summary>Makes the template of the wet line that a brush leaves on the wall, until it has dried.</summary>
    private static GameObject MakeTrail()
    {
        TrailRenderer trail = new GameObject("Brush trail").AddComponent<TrailRenderer>();
        const float WIDTH = 0.46f; // units, as wide as the bristles

        trail.Lifetime = 6; // seconds
        trail.MinPointDistance = 0.06f; // units
        trail.CornerVertices = 4;
        trail.StartWidth = WIDTH;
        trail.EndWidth = WIDTH;
        trail.SharedMaterial = _wetPaint;
        return trail.GameObject;
    }
}
