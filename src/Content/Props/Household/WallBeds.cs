using static Content.Pictures.Home;

namespace Content.Household;

/// <summary>A toy cupboard whose cornice pulls a bed out of the wall. What stands in it is back when the bed is folded up.</summary>
public static class WallBeds
{
    private const float TOP = -404;
    private const float CORNICE = -390;
    private const float FRONT = -46;
    private const float MATTRESS = -100;

    private static readonly Asset<SocketTag> _pillowPlace = SocketTagValues.DefineTag("PILLOW");

    public static (Surface High, Surface Middle, Surface Low) AddWallBed(this Stage room, float x, float y)
    {
        Piece wall = room.Stand("Wall bed", x, y, shadow: 250);
        Piece look = wall.Put(WallBedCupboard);
        Piece shelves = wall.Thing("Shelves");
        Piece doors = wall.Thing("Doors");
        shelves.Shelf(-240, 240, TOP);
        doors.AddLeaf(WallBedDoorLeftClosed, WallBedDoorLeftOpen, -1);
        doors.AddLeaf(WallBedDoorRightClosed, WallBedDoorRightOpen, 1);
        doors.Put(WallBedBadge, 0, CORNICE); // where to press

        Piece stars = wall.Thing("Stars");
        foreach (float star in new float[] { -150, 0, 150 })
            stars.Toggle(WallBedLightOff, WallBedLightOn, star, -344, isOn: true, Sounds.Switch.Lamp, glows: true)
                .Shows(stars.Light(star, -330, size: 0.3f));
        Holder pillow = wall.Spot(-160, -80, _pillowPlace);
        Holder berth = wall.Bed(-66, -122, length: 290);
        pillow.Take(new Toy("Feather pillow", Stuff.Cloth, feathers => feathers.Put(WallBedPillow, 160, 80)));
        Piece flat = berth.Put(WallBedBlanketEmpty, 66, 122);
        Piece tuckedIn = wall.Put(WallBedBlanketFull);
        berth.Looks(empty: flat, full: tuckedIn);
        Surface mattress = wall.Shelf(-110, 220, MATTRESS).MadeOf(Grounds.Carpet);
        Piece front = wall.Put(WallBedFront);

        wall.TouchArea(0, CORNICE, 500, 56).Pressed().Wobbles().Sounds(Sounds.Door.Sliding).Sounds(Sounds.Tap.Spring);
        FoldingBed bed = wall.Add<FoldingBed>();
        bed.mainClickable = wall.Clickable;
        bed.mainCollider = (BoxCollider2D)wall.Clickable.clickableCollider;
        bed.shelfCollOffset = Board.Offset(0, CORNICE);
        bed.bedCollOffset = Board.Offset(0, FRONT);
        bed.mainSpriteRenderer = look.Renderer;
        bed.stateSprites = [WallBedCupboard, WallBedHalf, WallBedBed];
        bed.doors = doors.GameObject;
        bed.shelfSockets = shelves.GameObject;
        bed.changeToBed = true;
        bed.sleepSockets = [berth.Socket];
        bed.pillowSockets = [pillow.Socket];
        bed.blankets = [tuckedIn.GameObject];
        bed.topLights = [stars.GameObject, mattress.GameObject, front.GameObject];

        // The bed is folded up by its front, and also where it was pulled down.
        stars.Thing("Cornice").TouchArea(0, CORNICE, 500, 56).Pressed().Sounds(Sounds.Door.Sliding).Does(bed.Fold);
        foreach (Piece part in new Piece[] { stars, pillow, berth, tuckedIn, mattress, front }) part.Hidden();
        return (shelves.Shelf(-222, 222, -254), shelves.Shelf(-222, 222, -142), shelves.Shelf(-222, 222, -42));
    }

    // A toy that fell behind the shut doors could still be touched through the crack between them.
    private static void AddLeaf(this Piece doors, Picture closed, Picture open, float side)
    {
        Piece leaf = doors.Thing("Door");
        leaf.SwingsThrough(leaf.Put(closed).TouchArea(side * 114, -199, 232, 340), leaf.Put(open));
    }
}
