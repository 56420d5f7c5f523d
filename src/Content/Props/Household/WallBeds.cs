using static Content.Pictures.Home;

namespace Content.Household;

/// <summary>
/// A toy cupboard that folds down into a bed when a finger presses the cornice at its top, and up again at the next press. Meanwhile, the
/// toys in the cupboard can't be seen.
/// </summary>
public static class WallBeds
{
    // Heights, in pixels from the foot of the cupboard.
    private const float TOP_Y = -404;
    private const float CORNICE_Y = -390;
    private const float LAMP_Y = -344;
    private const float LIGHT_Y = -330;
    private const float MATTRESS_Y = -100;
    private const float FRONT_Y = -46; // the middle of the bed's front, which takes presses while this is a bed

    private const float CORNICE_WIDTH = 500; // pixels
    private const float CORNICE_HEIGHT = 56; // pixels

    // The places for the pillow and for the sleeper, in pixels from the foot of the cupboard.
    private const float PILLOW_X = -160;
    private const float PILLOW_Y = -80;
    private const float SLEEPER_X = -66;
    private const float SLEEPER_Y = -122;

    private static readonly Asset<SocketTag> _pillowPlace = SocketTagValues.DefineTag("PILLOW");

    /// <summary>Adds the cupboard, with its foot at this position.</summary>
    /// <returns>The shelves behind its doors.</returns>
    public static (Surface High, Surface Middle, Surface Low) AddWallBed(this Stage room, float x, float y)
    {
        Piece wall = room.AddFurniture("Wall bed", x, y, shadowRadius: 250);
        Piece look = wall.Put(WallBedCupboard);
        Piece shelves = wall.AddGroup("Shelves");
        Piece doors = wall.AddGroup("Doors");
        shelves.AddShelf(left: -240, right: 240, TOP_Y);
        doors.AddDoor(WallBedDoorLeftClosed, WallBedDoorLeftOpen, middleX: -114);
        doors.AddDoor(WallBedDoorRightClosed, WallBedDoorRightOpen, middleX: 114);
        doors.Put(WallBedBadge, 0, CORNICE_Y); // shows where to press

        BedParts parts = wall.AddBedParts();
        FoldingBed bed = wall.AddFolding(look, doors, shelves, parts);

        // While this is a bed, the component takes presses only at the front. So the cornice needs a touch area of its own.
        parts.Lamps.AddGroup("Cornice").TouchArea(0, CORNICE_Y, CORNICE_WIDTH, CORNICE_HEIGHT)
            .Pressed().Sounds(Sounds.Door.Sliding).Does(bed.Fold);
        foreach (Piece part in parts.All) part.Hidden();

        Surface high = shelves.AddShelf(left: -222, right: 222, y: -254);
        Surface middle = shelves.AddShelf(left: -222, right: 222, y: -142);
        Surface low = shelves.AddShelf(left: -222, right: 222, y: -42);
        return (high, middle, low);
    }

    /// <summary>Adds the parts of the bed. All their pictures have their pivot at the foot of the cupboard.</summary>
    private static BedParts AddBedParts(this Piece wall)
    {
        Piece lamps = wall.AddLamps();
        Holder pillow = wall.AddSpot(PILLOW_X, PILLOW_Y, _pillowPlace);
        Holder berth = wall.AddBed(SLEEPER_X, SLEEPER_Y, length: 290);
        pillow.AddToy(new Toy("Feather pillow", Stuff.Cloth, picture => picture.Put(WallBedPillow, -PILLOW_X, -PILLOW_Y)));
        Piece flatBlanket = berth.Put(WallBedBlanketEmpty, -SLEEPER_X, -SLEEPER_Y);
        Piece fullBlanket = wall.Put(WallBedBlanketFull);
        berth.ShowsEmptyOrFull(empty: flatBlanket, full: fullBlanket);
        Surface mattress = wall.AddShelf(left: -110, right: 220, MATTRESS_Y).MadeOf(Grounds.Carpet);
        Piece front = wall.Put(WallBedFront);
        return new(lamps, pillow, berth, fullBlanket, mattress, front);
    }

    /// <summary>Adds the component that folds the bed down and up when a finger presses the cornice.</summary>
    /// <param name="look">The picture that shows the cupboard, and then the bed.</param>
    private static FoldingBed AddFolding(this Piece wall, Piece look, Piece doors, Piece shelves, BedParts parts)
    {
        // The component moves this touch area down to the front when it folds the bed down, and back up again.
        wall.TouchArea(0, CORNICE_Y, CORNICE_WIDTH, CORNICE_HEIGHT).Pressed()
            .Wobbles().Sounds(Sounds.Door.Sliding).Sounds(Sounds.Tap.Spring);
        FoldingBed bed = wall.Add<FoldingBed>();
        bed.mainClickable = wall.Clickable;
        bed.mainCollider = (BoxCollider2D)wall.Clickable.clickableCollider;
        bed.shelfCollOffset = Board.Offset(0, CORNICE_Y);
        bed.bedCollOffset = Board.Offset(0, FRONT_Y);
        bed.mainSpriteRenderer = look.Renderer;
        bed.stateSprites = [WallBedCupboard, WallBedHalf, WallBedBed];
        bed.doors = doors.GameObject;
        bed.shelfSockets = shelves.GameObject;
        bed.changeToBed = true; // the first press makes a bed of the cupboard
        bed.sleepSockets = [parts.Berth.Socket];
        bed.pillowSockets = [parts.Pillow.Socket];
        bed.blankets = [parts.FullBlanket.GameObject];
        bed.topLights = [parts.Lamps.GameObject, parts.Mattress.GameObject, parts.Front.GameObject];
        return bed;
    }

    /// <summary>Adds three lamps over the bed, each of which a touch turns off and on.</summary>
    /// <returns>The part with all lamps.</returns>
    private static Piece AddLamps(this Piece wall)
    {
        Piece lamps = wall.AddGroup("Stars");
        foreach (float x in new float[] { -150, 0, 150 })
        {
            lamps.AddToggle(WallBedLightOff, WallBedLightOn, x, LAMP_Y, isOn: true, Sounds.Switch.Lamp, glows: true)
                .Shows(lamps.AddLight(x, LIGHT_Y, size: 0.3f));
        }
        return lamps;
    }

    /// <summary>
    /// Adds one of the two doors. Its touch area covers the whole door: a toy that fell behind the shut doors could otherwise be touched
    /// through the crack between them.
    /// </summary>
    private static void AddDoor(this Piece doors, Picture closed, Picture open, float middleX)
    {
        Piece door = doors.AddGroup("Door");
        door.SwingsThrough(door.Put(closed).TouchArea(middleX, -199, width: 232, height: 340), door.Put(open));
    }

    /// <summary>What is there only while this is a bed.</summary>
    /// <param name="FullBlanket">The blanket over somebody who lies in the bed.</param>
    private sealed record BedParts(Piece Lamps, Holder Pillow, Holder Berth, Piece FullBlanket, Surface Mattress, Piece Front)
    {
        public Piece[] All => [Lamps, Pillow, Berth, FullBlanket, Mattress, Front];
    }
}
