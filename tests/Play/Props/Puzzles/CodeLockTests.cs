using Content;
using Content.Puzzles;
using Framework.Custom;

namespace Play;

public class CodeLockTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddCodeNote(340, 130);
        room.AddCodeLock(683, 620, ledge => ledge.AddToy(Icons.GemStone, Stuff.Glass, 0, height: 50));
    }

    [Fact]
    public void The_keys_on_the_note_open_it_until_a_touch_shuts_it()
    {
        Part<CipherLock>("Code lock").SetCipher(""); // a key that was given nothing to say
        Enter("3", "0", "4");
        Assert.Equal((false, 1), (IsOpen, CountPlaying(Sounds.Puzzle.Wrong)));
        Assert.Equal((1, 2), (Lit("lock-light-right"), Lit("lock-light-wrong")));

        Enter("0");
        Assert.Equal((1, 0), (Lit("lock-light-right"), Lit("lock-light-wrong")));
        LeaveAndComeBack(); // and it has forgotten that key
        Assert.Equal((0, 0), (Lit("lock-light-right"), Lit("lock-light-wrong")));
        Enter("0", "3", "4");
        Assert.True(IsOpen);
        Carry(Toy("gem-stone"), 200, 700);

        Restart();
        Assert.Equal((true, 3), (IsOpen, Lit("lock-light-right")));
        Enter("7", "7", "7"); // open, it listens to nobody
        Assert.True(IsOpen);
        Tap("Door/lock-door-4");
        WaitSeconds(0.5f);
        Assert.Equal((false, true), (IsOpen, IsShown("Door/lock-door-1")));

        Enter("0", "3", "4");
        Assert.True(IsOpen);
    }

    private static bool IsOpen => IsShown("Code lock/Inside");

    private void Enter(params string[] keys)
    {
        foreach (string key in keys) Tap($"Code lock/lock-key-{key}");
    }

    private static int Lit(string lamp) => All<SpriteRenderer>().Count(light => light.Name == lamp);
}
