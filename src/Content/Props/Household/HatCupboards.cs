using static Content.Pictures.Bedroom;

namespace Content.Household;

/// <summary>A low cupboard with a sliding door.</summary>
public static class HatCupboards
{
    private const string HAT_DOOR = "Hat cupboard/Door";
    private const string HAT_BAY = "Hat cupboard/Inside";

    private static readonly Fitting _sliding = Fitting.Of<CorvelleFirstSlidingDoor>(HAT_DOOR, (door, props) =>
    {
        door.offset = Board.Offset(162, 0);
        door.socks = [props.Find<Transform>(HAT_BAY)];
    });

    public static (Holder Inside, Surface Top) AddHatCupboard(this Stage room, float x, float y)
    {
        Piece cupboard = room.Stand("Hat cupboard", x, y, shadow: 184).Layers(HatCupboard).Answers(Sounds.Tap.Wood);
        Holder bay = cupboard.Container(82, -34, width: 160);
        bay.Marked(HAT_BAY);
        cupboard.Thing("Door").Layers(HatCupboardDoor).Marked(HAT_DOOR).Answers(Sounds.Door.Sliding);
        return (bay, cupboard.Shelf(-182, 182, -172));
    }
}
