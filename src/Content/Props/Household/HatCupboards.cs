using static Content.Pictures.Bedroom;

namespace Content.Household;

/// <summary>A low cupboard for hats. A touch slides its door open or shut.</summary>
public static class HatCupboards
{
    // The names by which the cupboard's parts are found at each visit.
    private const string HAT_DOOR = "Hat cupboard/Door";
    private const string HAT_BAY = "Hat cupboard/Inside";

    private const float SHUT_DOOR_X = 162; // pixels from where the open door is

    /// <summary>Adds the component that moves the door. The game finds this field by itself.</summary>
    private static readonly Fitting _sliding = Fitting.AtEachVisit<CorvelleFirstSlidingDoor>(HAT_DOOR, (door, props) =>
    {
        door.offset = Board.Offset(SHUT_DOOR_X, 0);

        // The sockets behind the door.
        door.socks = [props.Find<Transform>(HAT_BAY)];
    });

    /// <summary>Adds the cupboard, with its foot at this position. A room can have only one.</summary>
    public static (Holder Inside, Surface Top) AddHatCupboard(this Stage room, float x, float y)
    {
        Piece cupboard = room.AddFurniture("Hat cupboard", x, y, shadowRadius: 184).Layers(HatCupboard).WobblesWhenPressed(Sounds.Tap.Wood);
        Holder bay = cupboard.AddContainer(82, -34, width: 160);
        bay.FindableAs(HAT_BAY);
        cupboard.AddGroup("Door").Layers(HatCupboardDoor).FindableAs(HAT_DOOR).WobblesWhenPressed(Sounds.Door.Sliding);
        return (bay, cupboard.AddShelf(left: -182, right: 182, y: -172));
    }
}
