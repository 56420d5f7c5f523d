using Content.Cooking;
using Content.Water;
using static Content.Pictures.Bathroom;

namespace Content.Household;

/// <summary>
/// A washbasin. Its tap fills a glass that stands below it, or the basin itself, and washes whatever lies there. Toothbrushes stand in a
/// mug on its rim.
/// </summary>
public static class Basins
{
    // Heights in pixels from the basin's foot.
    private const float SPOUT_Y = -156; // where the water leaves the tap
    private const float BOTTOM_Y = -120;

    private const float BRUSHING_TILT = -80; // degrees
    private const float BRISTLES_Y = -54; // pixels from a toothbrush's foot

    /// <summary>Adds the basin, with its foot at this position.</summary>
    public static void AddBasin(this Stage room, float x, float y)
    {
        Piece basin = room.AddFurniture("Basin", x, y, shadowRadius: 52).Layers(BasinBack);
        LiquidItem bowl = basin.AddBowl();
        ParticleSystemEntity water = basin.AddStream(0, SPOUT_Y, fall: 38);
        Piece tap = basin.AddGroup("Tap", -40, -126).Layers(Tap);
        Holder below = basin.UnderTap(0, -116, width: 110);
        below.AddToy(Glassware.Glass, height: 42);
        Switch running = basin.Fills(bowl, tap, water, below, x: 0, y: -122);
        basin.Put(BasinFront).WobblesWhenPressed(Sounds.Tap.Glass);
        basin.AddToothMug(52, -128);
        Surface bottom = basin.AddShelf(left: -66, right: 24, BOTTOM_Y).MadeOf(Grounds.Tiles);
        running.WashesWhileOn(bottom, bottom.Landed); // both what lies there already, and what lands there later
    }

    /// <summary>Makes a toothbrush that lies nowhere yet. Held at a mouth, it brushes the teeth, and foams.</summary>
    public static Toy NewToothbrush(Picture picture)
    {
        Toy brush = Toy.FromPicture(picture, Stuff.Plastic).SoundsWhenTapped(Sounds.House.Scrub);
        DraggableActionTransformRotation tilt =
            brush.TiltsAt(SocketTagValues.CHARACTER_MOUTH, degrees: BRUSHING_TILT, Sounds.House.Scrub, at: (0, BRISTLES_Y));
        Piece foam = brush.Look.AddGroup("Foam", 0, BRISTLES_Y);
        brush.Root.WhenEnded(tilt.rotation).Does(Puff.Bubbles.AddTo(foam).Play);
        return brush;
    }

    /// <summary>Adds the water in the basin. One looks down on it, so that its surface grows wider as it rises.</summary>
    private static LiquidItem AddBowl(this Piece basin)
    {
        Piece pool = basin.AddPivot("Water", 0, -118);
        Piece surface = pool.Put(Pictures.Cooking.JugSurface).Scaled(1.75f, 1.6f);
        surface.Renderer.SortingOrder = pool.Transform.SiblingIndex; // in front of the parts of the basin that were added before
        LiquidItem bowl = basin.Add<LiquidItem>();
        bowl.maxVolume = LiquidItemBase.LARGE_VOLUME_VALUE;
        bowl.amount = 0;
        bowl.liquidModuleTransform = new()
        {
            target = pool.Transform,
            minPosition = pool.Transform.LocalXY,
            maxPosition = pool.Transform.LocalXY + Board.Offset(0, -4),
            // Each pair is how full the basin is, from 0 to 1, and the value then.
            scale = AnimationCurve.Through((0, 0.3f), (1, 1)),
            alpha = AnimationCurve.Through((0, 0), (0.05f, 1), (1, 1)),
        };
        return bowl;
    }

    /// <summary>Adds a mug with two toothbrushes.</summary>
    private static void AddToothMug(this Piece basin, float x, float y)
    {
        Piece mug = basin.AddGroup("Tooth mug", x, y).Layers(ToothbrushMugBack);
        Holder brushes = mug.AddContainer(0, -20, width: 64, reachAbove: 80).Capacity(3); // there is room for one more
        brushes.AddToy(NewToothbrush(ToothbrushCoral), -6).Mirrored();
        brushes.AddToy(NewToothbrush(ToothbrushGreen), 6);
        mug.Put(ToothbrushMugFront).TouchArea(0, -10, width: 44, height: 44).WobblesWhenPressed(Sounds.Tap.Glass);
    }
}
