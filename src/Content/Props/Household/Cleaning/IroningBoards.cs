using static Content.Pictures.Cellar;

namespace Content.Household;

/// <summary>An ironing board and an iron. Over the board, the iron steams, and points the way that a finger pushes it.</summary>
public static class IroningBoards
{
    private static readonly Asset<KeyTag> _irons = Tags.DefineKind("Iron");
    private static readonly Asset<SocketTag> _ironingTag = SocketTagValues.DefineTag("IRONING");

    /// <summary>Adds the board, with its foot at this position.</summary>
    /// <returns>The top of the board, on which things can lie.</returns>
    public static Surface AddIroningBoard(this Stage room, float x, float y)
    {
        Piece board = room.AddFurniture("Ironing board", x, y, shadowRadius: 128);
        board.Put(IroningBoard).WobblesWhenPressed(Sounds.Tap.Metal);
        Holder ironing = board.AddHoverZone("Ironing", Board.Box(0, -150, width: 280, height: 130), _ironingTag); // the space over the board
        ironing.Add<DraggableZoneFlip>().draggableKeyTag = _irons; // turns the iron the way in which a finger pushes it
        Switch steaming = ironing.AddSwitch().Streams(Puff.Steam, 0, -120);
        ironing.HeldOver.TurnsOn(steaming);
        ironing.When(ironing.Socket.draggableExit).TurnsOff(steaming);
        return board.AddShelf(left: -124, right: 108, y: -120).MadeOf(Grounds.Carpet); // things land softly on its cloth
    }

    /// <summary>Adds an iron.</summary>
    public static void AddIron(this ToyHolder holder, float x, float y = 0)
    {
        Toy iron = holder.AddToy(Iron, Stuff.Metal, x, y).Mirrored(); // DraggableZoneFlip needs a toy that points to the right
        iron.OfKind(_irons).SoundsWhenTapped(Sounds.Kitchen.Steam);
        iron.TiltsAt(_ironingTag, degrees: 0, Sounds.Kitchen.Steam); // stands level over the board
    }
}
