using Framework.Custom;
using Framework.Extensions;
using Xunit.Abstractions;

namespace HardUse.Tests;

/// <summary>Tests that whatever a toddler does, the game goes on, and no thing or person is lost, doubled or changed for ever.</summary>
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
                int nextCount = _toddler.Moves + MOVES_BETWEEN_COUNTS;
                while (_toddler.Moves < nextCount) PlayFrame();
                LetGoAndCheckWorld();
                MakePeopleOver();
            }
        }
        catch (Exception failure)
        {
            throw new InvalidOperationException(_toddler.Story, failure);
        }
        output.WriteLine($"{_toddler.Moves} moves; each of {AuthoredThings} authored things exists once.");
    }

    /// <summary>Puts somebody who stands about into each empty chair.</summary>
    private static void Seat(params Socket[] chairs)
    {
        foreach (Socket chair in chairs.Where(chair => chair.GetComponentBelow<CharacterController>() is null))
        {
            CharacterController? next = Scenes.FindComponents<CharacterController>().Find(person => !person.IsInSocket);
            if (next is not null) chair.TryToReceive(next.GetRequiredComponent<DraggableSocketHandler>());
        }
    }

    /// <summary>Plays one frame, and checks the room if something new was done in it.</summary>
    private void PlayFrame()
    {
        int movesBefore = _toddler.Moves;
        _toddler.Play();
        if (_toddler.OneIn(100)) Interrupt();
        Tick();
        if (_toddler.Moves == movesBefore) return;
        AssertNoErrors();
        AssertNone(RoomRules.BrokenNow(), "in mid-play");
        if (Rooms.CurrentRoom is { } room) AssertNone(RoomRules.LandedOutside(room), "in mid-play");
    }

    /// <summary>
    /// Does something to the game that can happen at any time, while fingers are on the screen: a pause or a restart, for instance.
    /// </summary>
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

    /// <summary>Lifts all fingers, saves the game, and checks everything in the room and in the files.</summary>
    private void LetGoAndCheckWorld()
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
        ForgetLog(); // otherwise, each check would read all of it again
        Assert.False(Device.IsQuitRequested, Device.Failure);
    }

    /// <summary>
    /// Gives three people in the salon new hair, a painted face and a tan, and checks what becomes of them. By chance, a toddler would
    /// hardly ever do this: it takes somebody in the chair, the right button, and some seconds without another touch. Half of the makeovers
    /// are cut short by a save.
    /// </summary>
    private void MakePeopleOver()
    {
        if (Rooms.CurrentRoom is { IsMainMenu: true }) return; // the play button may have been pressed, and lead somewhere else first
        GoTo(Salon.Definition);
        _toddler.Note("people are made over");
        HairMachine hood = Find<HairMachine>();
        FaceStickerMachine painter = Find<FaceStickerMachine>();
        CharacterColorChange sun = Find<CharacterColorChange>();
        Seat(hood.sittingSocket, painter.chairSocket, sun.socket!);
        hood.okClickable.SimulateTap();
        painter.startStickerMachine.SimulateTap();
        sun.SetupCharacter();
        bool isCutShort = _toddler.OneIn(2);
        WaitSeconds(isCutShort ? 0.5f : 5);

        Game.Pause();
        AssertNone(People.Broken(Rooms.CurrentRoom!), "after a makeover");
        Game.Resume();
        AssertNoErrors();
    }
}
