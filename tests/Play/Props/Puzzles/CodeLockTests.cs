using Content;
using Content.Puzzles;
using Framework.Custom;

namespace Play;

/// <summary>
/// A safe with ten keys around its door. It opens when the three keys on a note are pressed in their order. After each pressed key, a lamp
/// shows whether it was the right one. A tap on the open door shuts the safe.
/// </summary>
public class CodeLockTests() : PropTest(FurnishRoom)
{
    private static readonly string[] _code = ["0", "3", "4"];

    private static bool IsOpen => IsShown("Code lock/Inside");

    private static void FurnishRoom(Stage room)
    {
        room.AddCodeNote(340, 130);
        room.AddCodeLock(683, 620, ledge => ledge.AddToy(Icons.GemStone, Stuff.Glass, 0, height: 50));
    }

    [Fact]
    public void The_keys_on_the_note_open_it_until_a_touch_shuts_it()
    {
        Part<CipherLock>("Code lock").SetCipher(""); // an empty text is no key, and must not count as one

        // The right keys in a wrong order: only the last is where it belongs.
        PressKeys("3", "0", "4");
        Assert.False(IsOpen);
        Assert.Equal(1, CountPlaying(Sounds.Puzzle.Wrong));
        AssertLamps(right: 1, wrong: 2);

        // The next key begins a new code, which is forgotten when the child leaves.
        PressKeys(_code[0]);
        AssertLamps(right: 1, wrong: 0);
        LeaveAndComeBack();
        AssertLamps(right: 0, wrong: 0);

        PressKeys(_code);
        Assert.True(IsOpen);
        Carry(Toy("gem-stone"), 200, 700);

        // An open safe stays open, and ignores its keys.
        Restart();
        Assert.True(IsOpen);
        Assert.Equal(3, CountLamps("lock-light-right"));
        PressKeys("7", "7", "7");
        Assert.True(IsOpen);

        Tap("Door/lock-door-4"); // the open door
        WaitSeconds(0.5f);
        Assert.False(IsOpen);
        Assert.True(IsShown("Door/lock-door-1")); // the shut door

        PressKeys(_code);
        Assert.True(IsOpen);
    }

    private static void AssertLamps(int right, int wrong)
    {
        Assert.Equal(right, CountLamps("lock-light-right"));
        Assert.Equal(wrong, CountLamps("lock-light-wrong"));
    }

    private static int CountLamps(string picture) => All<SpriteRenderer>().Count(lamp => lamp.Name == picture);

    private void PressKeys(params string[] keys)
    {
        foreach (string key in keys) Tap($"Code lock/lock-key-{key}");
    }
}
