using static Content.Pictures.LivingRoom;

namespace Content;

/// <summary>The living room, from the front door on the left to the purple cupboard on the right.</summary>
public static class LivingRoom
{
    private const float WIDTH = 3000;

    public static readonly RoomDefinition Definition = new("LivingRoom", () => new Room
    {
        RightLimit = Board.Units(WIDTH),
        UpperLimit = Board.Units(Board.HEIGHT),
        CameraPositionInRoom = 0,
        RoomType = Room.RoomTypes.Entrance,
        tooltips = RoomTooltip.Of(Tips.Door, Tips.Tap, Tips.Open),
    }, Build, things: () => _ = new GameObject("Things"));

    private static void Build()
    {
        var room = Piece.Place("Living room");
        room.Strip(Wall, Board.FLOOR_LINE, WIDTH, every: 500)
            .Strip(Wainscot, Board.FLOOR_LINE, WIDTH, every: 500)
            .Strip(Skirting, Board.FLOOR_LINE, WIDTH, every: 500)
            .Strip(Floor, Board.FLOOR_LINE, WIDTH, every: 1000);

        AlongTheWall(room);
        ByTheDoor(room);
        AroundTheFire(room);
        OnTheFloor(room);
    }

    private static void AlongTheWall(Piece room)
    {
        room.Thing("Door", 116, 552).Layers(DoorView, DoorFrame, DoorOpen).Put(DoorArrow, 0, -392);
        room.Thing("Bell", 258, 170).Layers(BellBracket).Put(Bell, 62, -34);
        room.Put(SwitchOn, 262, 330).Scaled(0.9f);
        room.AddHookRail(590, 200);
        room.AddBookcase(900, 596);
        room.AddWindow(1290, 296, CurtainLeftOpen, CurtainRightOpen);
        room.AddFireplace(1760, 590);
        room.Thing("Boat picture", 1682, 168).Layers(PictureBoat, FrameCoral);
        room.Thing("Balloon picture", 1838, 168).Layers(PictureBalloon, FrameWood);
        room.Put(PendantOff, 1990, 0);
        room.AddWindow(2300, 296, CurtainLeftHalf, CurtainRightHalf);
        room.AddSideboard(2324, 594);
        room.AddGlassCase(2634, 594);
        room.AddShelf(2660, 170);
        room.AddButtonCupboard(2893, 594);
        room.Thing("Cat picture", 2890, 200).Layers(PictureCat, FramePurple);
        room.Put(Fly1, 2260, 250);
    }

    private static void ByTheDoor(Piece room)
    {
        room.AddWelcomeSign(330, 652);
        room.Put(Mat, 604, 622);
        room.Put(TowelLying, 608, 624);
        room.Thing("Side table", 448, 616).Shadow(40, 5).Layers(SideTable).Put(VaseFlowers, 0, -92).Scaled(0.8f);

        var bin = room.Thing("Bin", 762, 634).Shadow(40, 5).Layers(BinBack);
        bin.Put(Icons.RolledUpNewspaper, 0, -40).High(56);
        bin.Layers(BinFront);
    }

    private static void AroundTheFire(Piece room)
    {
        room.Put(LampLight, 1560, 308);

        var sofa = room.Thing("Sofa", 1290, 638).Shadow(240, 13).Layers(SofaBack);
        sofa.Put(CushionYellow, 168, -80).Turned(8).Scaled(0.84f);
        sofa.Put(Knitting, -110, -100);
        sofa.Layers(SofaFront);

        var armchair = room.Thing("Armchair", 1996, 636).Shadow(120, 9).Layers(ArmchairBack);
        armchair.Put(Icons.ClosedBook, 0, -76).High(62);
        armchair.Layers(ArmchairFront);

        room.Thing("Floor lamp", 1560, 640).Shadow(40, 6).Layers(FloorLampOn);
    }

    private static void OnTheFloor(Piece room)
    {
        room.Thing("Heavy box", 850, 720).Shadow(80, 8).Layers(HeavyBox);

        var table = room.Thing("Table", 1086, 728).Shadow(112, 8).Layers(Table);
        table.Put(Icons.BirthdayCake, -46, -72).High(62);
        table.Put(Icons.Teapot, 50, -74).High(48);

        room.Put(Carpet, 1700, 700);
        room.Thing("Robot", 1770, 716).Shadow(34, 4).Put(Icons.Robot).High(60);
        room.Thing("Ball", 1692, 728).Shadow(30, 4).Put(Icons.SoccerBall).High(56);
        room.Put(CushionGreen, 1880, 724).Scaled(0.9f);
        room.AddWaySign(2170, 660);
        room.Put(FlySwatter, 2130, 700).Turned(80);
        room.Thing("Torch", 2700, 714).Shadow(60, 7).Layers(TorchBeam, TorchOn);
        room.Thing("Cat", 2560, 724).Shadow(40, 5).Put(Icons.Cat).High(86).Mirrored();
    }
}
