using Content;
using Framework.UI;

namespace Play;

/// <summary>A test of the whole game, which has just been started on an empty save folder.</summary>
public abstract class PlayTest : GameTest
{
    protected PlayTest() : base(GameContent.Setup) => Device.Files = new TestDisk();

    protected static RoomManager Rooms => ManagerRunner.Find<RoomManager>()!;

    protected static SaveManager Saves => ManagerRunner.Find<SaveManager>()!;

    protected static EnvironmentManager Sky => ManagerRunner.Find<EnvironmentManager>()!;

    /// <summary>The strip of people at the screen's edge.</summary>
    protected static MenuCharacter PeopleStrip => ManagerRunner.Find<MenuManager>()!.menuCharacter!;

    /// <summary>The only one of that type, on an object of that name if one is given; it may be inactive.</summary>
    protected static T Find<T>(string? name = null) where T : Component =>
        Assert.Single(Scenes.FindComponents<T>(includeInactive: true), found => name is null || found.Name == name);

    /// <summary>How many times that sound is playing just now.</summary>
    protected static int CountPlaying(SoundAsset sound) =>
        Scenes.FindComponents<AudioSource>(includeInactive: true).Count(source => source.IsPlaying && source.Clip == sound.Value);

    /// <param name="people">Such as "Female Adult".</param>
    protected static void OpenPeopleStrip(string people) => PeopleStrip.Show(Array.IndexOf(MenuCharacterBase.keys, people), force: false);

    protected void AssertStaysSilent(SoundAsset sound, float seconds)
    {
        const int FRAMES_BETWEEN_LOOKS = 4;
        for (int frame = 0; frame < seconds * Time.TargetFrameRate; frame += FRAMES_BETWEEN_LOOKS)
        {
            Assert.Equal(0, CountPlaying(sound));
            Tick(FRAMES_BETWEEN_LOOKS);
        }
    }

    /// <summary>Lets time pass, in which the game must not even set out for another room.</summary>
    protected void AssertStaysIn(RoomDefinition room, float seconds)
    {
        for (int frame = 0; frame < seconds * Time.TargetFrameRate; frame++)
        {
            Tick();
            Assert.Equal((room.Value, false), (Rooms.CurrentRoom, Rooms.IsLoadingRoom));
        }
    }

    protected void AwaitAnyRoom() =>
        WaitUntil(() => ManagerRunner.Find<RoomManager>() is { IsLoadingRoom: false, CurrentRoom: not null });

    protected void AwaitRoom(RoomDefinition room) =>
        WaitUntil(() => ManagerRunner.Find<RoomManager>() is { IsLoadingRoom: false } rooms && rooms.CurrentRoom == room.Value);

    /// <summary>Goes there without a door, after the splash if that still plays.</summary>
    protected void GoTo(RoomDefinition room)
    {
        AwaitAnyRoom();
        Rooms.SaveUnloadAndGoToRoom(room, RoomManager.DEFAULT_LOCATION);
        AwaitRoom(room);
    }

    /// <summary>The child looks away for a moment: the room is saved, and the same objects live on.</summary>
    protected void PauseAndResume()
    {
        Game.Pause();
        Game.Resume();
        Tick(2);
    }
}
