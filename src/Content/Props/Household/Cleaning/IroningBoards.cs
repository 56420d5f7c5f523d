using static Content.Pictures.Cellar;

namespace Content.Household;

/// <summary>An ironing board and an iron. Over the board, the iron steams, and points the way that a finger pushes it.</summary>
public static class IroningBoards
{
    private static readonly Asset<KeyTag> _irons = Tags.DefineKind("Iron");
    private static readonly Asset<SocketTag> _hotPlace = SocketTagValues.DefineTag("IRONING");

    /// <summary>Adds the board, with its foot at this position.</summary>
    /// <returns>The top of the board, on which things can lie.</returns>
    public static Surface AddIroningBoard(this Stage room, float x, float y)
    {
        Piece board = room.AddFurniture("Ironing board", x, y, shadowRadius: 128);
        board.Put(IroningBoard).WobblesWhenPressed(Sounds.Tap.Metal);
        Holder over = board.AddHoverZone("Ironing", Board.Box(0, -150, width: 280, height: 130), _hotPlace); // the space over the board
        over.Add<DraggableZoneFlip>().draggableKeyTag = _irons;
        Switch steaming = over.AddSwitch().Streams(Puff.Steam, 0, -120);
        over.HeldOver.TurnsOn(steaming);
        over.When(over.Socket.draggableExit).TurnsOff(steaming);
        return board.AddShelf(left: -124, right: 108, y: -120).MadeOf(Grounds.Carpet);
    }

    /// <summary>Adds an iron. Its picture points to the left, and is mirrored, as the board needs one that points to the right.</summary>
    public static void AddIron(this ToyHolder holder, float x, float y = 0) =>
        holder.AddToy(Iron, Stuff.Metal, x, y).Mirrored().OfKind(_irons).SoundsWhenTapped(Sounds.Kitchen.Steam)
            .TiltsAt(_hotPlace, degrees: 0, Sounds.Kitchen.Steam);
}
