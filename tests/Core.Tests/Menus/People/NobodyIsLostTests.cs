using Framework.Extensions;
using Framework.UI;

namespace Core.Tests;

/// <summary>
/// Tests that each person is in exactly one room and can be fetched from the people strip, whatever happens while somebody is
/// put into the strip or taken out of it.
/// </summary>
public class NobodyIsLostTests : MenuTest
{
    private static readonly string[] _everybody = ["Eva", "Ida", "Nora", "Tom"];

    public enum StripAction { PutIn, TakeOut, TakeOutAndMakeFavourite }

    public enum Interruption { Close, Leave, Pause, Quit, Kill }

    public static IEnumerable<object[]> Faults => EachActionWith([DiskFault.Hiccup, DiskFault.PowerCut]);

    public static IEnumerable<object[]> Interruptions => EachActionWith(Enum.GetValues<Interruption>());

    [Theory, MemberData(nameof(Faults))]
    public void At_whichever_write_the_disk_fails(StripAction action, DiskFault fault)
    {
        FailAtEveryStep(fault, Prepare, Check, PlayOn);

        Action Prepare()
        {
            StartAnew();
            return () =>
            {
                Begin(action).Up();
                Game.Pause();
            };
        }

        void PlayOn()
        {
            Game.Resume();
            Tick(2);
        }

        void Check(Census before, string when)
        {
            Census.OfFiles(Saves.GetRoomsPath()).AssertKeepsAllOf(before, when);
            AssertEverybodyIsFoundOnce(when);
        }
    }

    [Theory, MemberData(nameof(Interruptions))]
    public void In_whichever_frame_the_child_is_interrupted(StripAction action, Interruption interruption)
    {
        for (int frames = 0; frames < 4; frames++)
        {
            StartAnew();
            Finger finger = Begin(action);
            if (frames > 0) finger.Up(); // which takes a frame
            Tick(Math.Max(frames - 1, 0));

            Interrupt(interruption);
            bool hasRestarted = interruption is Interruption.Quit or Interruption.Kill;
            if (frames == 0 && !hasRestarted) finger.Up();
            WaitSeconds(1);
            AssertEverybodyIsFoundOnce($"after {frames} frames");
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void However_wildly_the_strip_is_used(int seed)
    {
        var dice = new Random(seed);
        int[] pages = [MEN, WOMEN, WOMEN, FAVOURITES];
        StartNewWorldWithPeople();
        for (int turn = 0; turn < 150; turn++)
        {
            switch (dice.Next(12)) // with 10 and 11, or if nobody is there to be carried, only time passes
            {
                case < 3: Strip.Show(pages[dice.Next(pages.Length)], force: false); break;
                case < 6 when PickOne(Strip.GetComponentsBelow<MenuCharacterElement>()) is { } picture:
                    Carry(picture.Transform.PositionXY, [PickPoint(), PickPoint()]);
                    break;
                case < 9 when PickOne(Scenes.FindComponents<CharacterController>()) is { Transform.X: > 0 } person:
                    Rooms.GameCameraController.MoveCamera(person.Transform.X);
                    Carry(person.Transform.PositionXY, [PointOverStrip]);
                    break;
                case 9: Interrupt((Interruption)dice.Next(Enum.GetValues<Interruption>().Length)); break;
            }
            Tick(dice.Next(20));
        }
        WaitSeconds(2);
        AssertEverybodyIsFoundOnce($"with seed {seed}");

        T? PickOne<T>(List<T> all) where T : class => all.Count == 0 ? null : all[dice.Next(all.Count)];

        Vector2 PickPoint() => Camera.Main!.Transform.PositionXY + new Vector2(dice.Next(-4, 5), dice.Next(-3, 4));

        void Carry(Vector2 from, Vector2[] path)
        {
            Finger finger = FingerDown(from);
            foreach (Vector2 to in path) finger.MoveTo(to, frames: 2);
            finger.Up();
        }
    }

    private static IEnumerable<object[]> EachActionWith<T>(T[] others) where T : Enum =>
        from action in Enum.GetValues<StripAction>() from other in others select new object[] { action, other };

    private void StartAnew()
    {
        StartNewWorldWithPeople();
        ToggleStrip(WOMEN);
    }

    /// <summary>Does everything of an action but the last step, which is to lift the finger.</summary>
    private Finger Begin(StripAction action)
    {
        if (action == StripAction.TakeOut) return PullOut("Eva");
        if (action == StripAction.PutIn) return HoldOverStrip("Nora");

        PullOut("Eva").Up();
        ToggleStrip(FAVOURITES);
        return HoldOverStrip("Eva");
    }

    private void Interrupt(Interruption interruption)
    {
        switch (interruption)
        {
            case Interruption.Close: Strip.Hide(force: false); break;
            case Interruption.Leave: GoTo(Rooms.CurrentRoom == World.Home.Room ? World.Outside : World.Home); break;
            case Interruption.Pause: PauseAndResume(); break;
            case Interruption.Quit: Restart(); break;
            case Interruption.Kill: KillAndRestart(); break;
        }
    }

    private void AssertEverybodyIsFoundOnce(string when)
    {
        // The strip finds them in the files alone, because none of them is in this room.
        GoTo(World.Menu);
        ToggleStrip(WOMEN);
        string[] women = NamesInStrip;
        ToggleStrip(MEN);
        AssertHasEverybody("The strip", [.. women, .. NamesInStrip]);

        var met = new List<string>();
        foreach (TestWorld.Place place in new TestWorld.Place[] { World.Outside, World.Home })
        {
            GoTo(place);
            WaitSeconds(1);
            foreach (CharacterController person in FindAll<CharacterController>())
            {
                bool isInRoom = person.Transform is { X: >= 0 and <= 30, Y: > 0 and < 7 };
                bool isInReach = isInRoom && person.Transform.GetChild(0).LocalY == 0; // their picture is where they are
                Assert.True(isInReach || !person.GameObject.IsActiveSelf, $"{person.Name} is out of reach {when}.");
                met.Add(person.Name);
            }
        }
        AssertHasEverybody("The world", met);
        Census.OfFiles(Saves.GetRoomsPath()).AssertNothingDoubled(when);

        void AssertHasEverybody(string where, List<string> found) =>
            Assert.True(_everybody.SequenceEqual(found.Order()), $"{where} has {string.Join(", ", found)} {when}.");
    }
}
