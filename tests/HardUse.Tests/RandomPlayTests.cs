using Framework.Custom;
using Framework.Extensions;
using Xunit.Abstractions;

namespace HardUse.Tests;

public class RandomPlayTests(ITestOutputHelper output) : WorldTest
{
    private const int MOVES_BETWEEN_COUNTS = 500;

    private readonly Toddler _toddler = new(Effort.Seed);

    [Fact]
    public void Whatever_a_toddler_does_nothing_fails_sticks_is_lost_or_doubled()
    {
        try
        {
            while (_toddler.Moves < Effort.Moves)
            {
                for (int until = _toddler.Moves + MOVES_BETWEEN_COUNTS; _toddler.Moves < until;) PlayAFrame();
                LetGoAndCount();
                MakePeopleOver();
            }
        }
        catch (Exception failure)
        {
            throw new InvalidOperationException(_toddler.Story, failure);
        }
        output.WriteLine($"{_toddler.Moves} moves; each of {AuthoredThings} authored things exists once.");
    }

    private static void Seat(params Socket[] chairs)
    {
        foreach (Socket chair in chairs.Where(chair => chair.GetComponentBelow<CharacterController>() is null))
        {
            CharacterController? next = Scenes.FindComponents<CharacterController>().Find(person => !person.IsInSocket);
            if (next is not null) chair.TryToReceive(next.GetRequiredComponent<DraggableSocketHandler>());
        }
    }

    private void PlayAFrame()
    {
        int moves = _toddler.Moves;
        _toddler.Play();
        if (_toddler.OneIn(100)) Interrupt();
        Tick();
        if (_toddler.Moves == moves) return;
        AssertNoErrors();
        AssertNone(RoomRules.BrokenNow(), "in mid-play");
        if (Rooms.CurrentRoom is { } room) AssertNone(RoomRules.LandedOutside(room), "in mid-play");
    }

    // What happens to a game from outside, at any frame and with any finger down.
    private void Interrupt()
    {
        if (_toddler.OneIn(3))
        {
            _toddler.Note("the window is minimised and comes back");
            Input.Feed.CancelAll();
            Game.Pause();
            Game.Resume();
        }
        else if (_toddler.OneIn(12))
        {
            _toddler.Note("the game is closed and started again");
            _toddler.Forget();
            RestartGame();
        }
        else if (_toddler.OneIn(12) && ManagerRunner.Find<RoomManager>()?.CurrentRoom is { IsMainMenu: false })
        {
            _toddler.Note("presses the back key");
            Input.Feed.PressBack();
        }
        else if (_toddler.OneIn(12))
        {
            _toddler.Note("the window changes its shape");
            Screen.Resize(_toddler.OneIn(2) ? 1024 : 1792, 768);
        }
        else if (_toddler.OneIn(3) || ManagerRunner.Find<RoomManager>()?.CurrentRoom is { IsMainMenu: true })
        {
            _toddler.Wander();
        }
    }

    private void LetGoAndCount()
    {
        while (_toddler.HasFingersDown)
        {
            _toddler.Play(mayBegin: false);
            Tick();
        }
        WaitSeconds(3);
        AwaitAnyRoom();
        AssertNone(RoomRules.BrokenAtRest(Rooms.CurrentRoom!), "at rest");

        Game.Pause();
        AssertEveryThingExistsOnce("after a save");
        AssertNone(People.Broken(Rooms.CurrentRoom!), "after a save");
        Game.Resume();
        AssertNoErrors();
        ForgetLog(); // or each check would read all of it again
        Assert.False(Device.IsQuitRequested, Device.Failure);
    }

    // A makeover takes somebody in the chair, the right button, and seconds without another touch: a toddler hardly ever gets
    // there. Half of them are cut short by the save.
    private void MakePeopleOver()
    {
        if (Rooms.CurrentRoom is { IsMainMenu: true }) return; // a press on its play button may be about to lead elsewhere
        GoTo(Salon.Definition);
        _toddler.Note("people are made over");
        HairMachine hood = Find<HairMachine>();
        FaceStickerMachine painter = Find<FaceStickerMachine>();
        CharacterColorChange sun = Find<CharacterColorChange>();
        Seat(hood.sittingSocket, painter.chairSocket, sun.socket!);
        hood.okClickable.SimulateTap();
        painter.startStickerMachine.SimulateTap();
        sun.SetupCharacter();
        WaitSeconds(_toddler.OneIn(2) ? 0.5f : 5);

        Game.Pause();
        AssertNone(People.Broken(Rooms.CurrentRoom!), "after a makeover");
        Game.Resume();
        AssertNoErrors();
    }
}
