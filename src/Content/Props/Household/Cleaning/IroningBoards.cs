using static Content.Pictures.Cellar;

namespace Content.Household;

/// <summary>An ironing board, over which an iron hisses and steams, and turns the way it is pushed.</summary>
public static class IroningBoards
{
    private static readonly Asset<KeyTag> _irons = Tags.DefineKind("Iron");
    private static readonly Asset<SocketTag> _hotPlace = SocketTagValues.DefineTag("IRONING");

    /// <returns>Its top.</returns>
    public static Surface AddIroningBoard(this Stage room, float x, float y)
    {
        Piece board = room.Stand("Ironing board", x, y, shadow: 128);
        board.Put(IroningBoard).Answers(Sounds.Tap.Metal);
        Holder over = board.Feeler("Ironing", Board.Box(0, -150, 280, 130), _hotPlace);
        over.Add<DraggableZoneFlip>().draggableKeyTag = _irons;
        Switch steaming = over.Switch().Streams(Puff.Steam, 0, -120);
        over.Entered.TurnsOn(steaming);
        over.When(over.Socket.draggableExit).TurnsOff(steaming);
        return board.Shelf(-124, 108, -120).MadeOf(Grounds.Carpet);
    }

    public static void AddIron(this ToyHolder holder, float x, float y = 0) =>
        holder.Toy(Iron, Stuff.Metal, x, y).Mirrored().OfKind(_irons).Says(Sounds.Kitchen.Steam)
            .TiltsAt(_hotPlace, degrees: 0, Sounds.Kitchen.Steam);
}
