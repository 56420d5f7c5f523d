using Framework.Extensions;
using Framework.UI;

namespace Core.Tests;

/// <summary>Whatever happens while people go into the strip and out of it, each is in one room, and can be had again.</summary>
public class NobodyIsLostTests : MenuTest
{
    private static readonly string[] _everybody = ["Eva", "Ida", "Nora", "Tom"];

    public enum StripAction { PutIn, TakeOut, TakeOutAndMakeFavourite }

    public enum Interruption { Close, Leave, Pause, Quit, Kill }

    public static IEnumerable<object[]> Faults => EachActionWith([DiskFault.Hiccup, DiskFault.PowerCut]);

    public static IEnumerable<object[]> Interruptions => EachActionWith(Enum.GetValues<Interruption>());

    [Theory, MemberData(nameof(Faults))]
    public void At_whichever_write_the_disk_fails(StripAction doing, DiskFault fault)
    {
        FailAtEveryStep(fault, Prepare, Check, PlayOn);

        Action Prepare()
        {
            StartAnew();
            return () =>
            {
                Begin(doing).Up();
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
    public void In_whichever_frame_the_child_is_interrupted(StripAction doing, Interruption interruption)
    {
        for (int frames = 0; frames < 4; frames++)
        {
            StartAnew();
            Finger finger = Begin(doing);
            if (frames > 0) finger.Up(); // which takes a frame
            Tick(Math.Max(frames - 1, 0));

            Interrupt(interruption);
            if (frames == 0 && interruption is not (Interruption.Quit or Interruption.Kill)) finger.Up();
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
            switch (dice.Next(12))
            {
                case < 3: Strip.Show(pages[dice.Next(pages.Length)], force: false); break;
                case < 6 when Any(Strip.GetComponentsBelow<MenuCharacterElement>()) is { } picture:
                    Carry(picture.Transform.PositionXY, [Anywhere(), Anywhere()]);
                    break;
                case < 9 when Any(Scenes.FindComponents<CharacterController>()) is { Transform.X: > 0 } person:
                    Rooms.GameCameraController.MoveCamera(person.Transform.X);
                    Carry(person.Transform.PositionXY, [PointOverStrip]);
                    break;
                case 9: Interrupt((Interruption)dice.Next(Enum.GetValues<Interruption>().Length)); break;
            }
            Tick(dice.Next(20));
        }
        WaitSeconds(2);
        AssertEverybodyIsFoundOnce($"with seed {seed}");

        T? Any<T>(List<T> all) where T : class => all.Count == 0 ? null : all[dice.Next(all.Count)];

        Vector2 Anywhere() => Camera.Main!.Transform.PositionXY + new Vector2(dice.Next(-4, 5), dice.Next(-3, 4));

        void Carry(Vector2 from, Vector2[] way)
        {
            Finger finger = FingerDown(from);
            foreach (Vector2 to in way) finger.MoveTo(to, frames: 2);
            finger.Up();
        }
    }

    private static IEnumerable<object[]> EachActionWith<T>(T[] others) where T : Enum =>
        from doing in Enum.GetValues<StripAction>() from other in others select new object[] { doing, other };

    private void StartAnew()
    {
        StartNewWorldWithPeople();
        ToggleStrip(WOMEN);
    }

    // Goes as far as the finger's release.
    private Finger Begin(StripAction doing)
    {
        if (doing == StripAction.TakeOut) return PullOut("Eva");
        if (doing == StripAction.PutIn) return HoldOverStrip("Nora");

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
        // First from the files alone, as a child in a third room would look for them.
        GoTo(World.Menu);
        ToggleStrip(WOMEN);
        string[] women = NamesInStrip;
        ToggleStrip(MEN);
        AssertEverybody([.. women, .. NamesInStrip], "The strip");

        var met = new List<string>();
        foreach (TestWorld.Place place in new TestWorld.Place[] { World.Outside, World.Home })
        {
            GoTo(place);
            WaitSeconds(1);
            foreach (CharacterController person in FindAll<CharacterController>())
            {
                bool isInReach = person.Transform is { X: >= 0 and <= 30, Y: > 0 and < 7 } at && at.GetChild(0).LocalY == 0;
                Assert.True(isInReach || !person.GameObject.IsActiveSelf, $"{person.Name} is out of reach {when}.");
                met.Add(person.Name);
            }
        }
        AssertEverybody(met, "The world");
        Census.OfFiles(Saves.GetRoomsPath()).AssertNothingDoubled(when);

        void AssertEverybody(List<string> found, string where) =>
            Assert.True(_everybody.SequenceEqual(found.Order()), $"{where} has {string.Join(", ", found)} {when}.");
    }
}
