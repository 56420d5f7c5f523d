using static Content.Pictures.Station;

namespace Content.Puzzles;

/// <summary>A board with five shapes, where the keys hang that the child has found.</summary>
public static class KeyBoards
{
    private const float FIRST = -129; // pixels
    private const float STEP = 54; // pixels
    private const float HOOK = -66; // pixels

    /// <param name="y">Its lower edge.</param>
    public static void AddKeyBoard(this Stage room, float x, float y)
    {
        Piece board = room.Thing("Key board", x, y).Layers(KeyBoard).Answers(Sounds.Tap.Wood);
        Piece reach = board.Thing("Keys");
        Zone zone = Holder.AddZone<Zone>(reach, Board.Box(0, -60, 300, 130));
        foreach ((int i, HiddenKey key) in HiddenKeys.All.Index())
        {
            // A key hangs with its bit down.
            Holder hook = new Holder(reach.Thing("Hook", FIRST + STEP * i, HOOK).Turned(90), zone, key.Tag).Sounding(Sounds.Handle.Hang);
            hook.Socket.receiveData.snapRotation = true;
            hook.Given.Sounds(Sounds.Play.XylophoneKeys[i]).Puffs(Puff.Sparkles);
        }
    }
}
