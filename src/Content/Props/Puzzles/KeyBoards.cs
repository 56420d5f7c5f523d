using static Content.Pictures.Station;

namespace Content.Puzzles;

/// <summary>A board with a hook for each of the <see cref="HiddenKeys">hidden keys</see>. Each key hangs only on its own hook.</summary>
public static class KeyBoards
{
    private const float FIRST_HOOK_X = -129; // pixels
    private const float HOOK_SPACING = 54; // pixels
    private const float HOOK_Y = -66; // pixels

    /// <summary>Adds the board by the middle of its lower edge.</summary>
    public static void AddKeyBoard(this Stage room, float x, float y)
    {
        Piece board = room.AddGroup("Key board", x, y).Layers(KeyBoard).WobblesWhenPressed(Sounds.Tap.Wood);
        Piece keys = board.AddGroup("Keys");
        Zone zone = Holder.AddZone<Zone>(keys, Board.Box(0, -60, width: 300, height: 130)); // all hooks share it: a key finds its own
        foreach ((int i, HiddenKey key) in HiddenKeys.All.Index())
        {
            Piece point = keys.AddGroup("Hook", FIRST_HOOK_X + HOOK_SPACING * i, HOOK_Y).Turned(90); // a key hangs with its bit down
            Holder hook = new Holder(point, zone, key.Tag).ReceivesWithSound(Sounds.Handling.Hang);
            hook.Socket.receiveData.snapRotation = true;
            hook.GivenByFinger.Sounds(Sounds.ToyMusic.XylophoneKeys[i]).Puffs(Puff.Sparkles);
        }
    }
}
