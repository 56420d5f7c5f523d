using Content;
using Framework.UI;

namespace Play;

/// <summary>
/// A test that plays the whole game. Each begins with the splash of a game that was just installed, whose save folder is empty.
/// </summary>
public abstract class PlayTest : GameTest
{
    protected PlayTest() : base(GameContent.Setup) => Device.Files = new TestDisk();

    protected static RoomManager Rooms => ManagerRunner.Find<RoomManager>()!;

    protected static SaveManager Saves => ManagerRunner.Find<SaveManager>()!;

    /// <summary>What changes day, night and weather.</summary>
    protected static EnvironmentManager Sky => ManagerRunner.Find<EnvironmentManager>()!;

    /// <summary>The strip at the screen's edge, which shows people of all places and lets a child pull them into this one.</summary>
    protected static MenuCharacter PeopleStrip => ManagerRunner.Find<MenuManager>()!.menuCharacter!;

    /// <summary>
    /// Finds a component of which there is exactly one in all scenes, or one on an object of that name. It may be inactive.
    /// </summary>
    protected static T Find<T>(string? name = null) where T : Component =>
        Assert.Single(Scenes.FindComponents<T>(includeInactive: true), found => name is null || found.Name == name);

    /// <summary>Returns how many times a sound is playing now.</summary>
    protected static int CountPlaying(SoundAsset sound) =>
        Scenes.FindComponents<AudioSource>(includeInactive: true).Count(source => source.IsPlaying && source.Clip == sound.Value);

    /// <param name="people">The group of people to show, such as "Female Adult".</param>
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

    /// <summary>Lets time pass, and fails if the game begins to load another room meanwhile.</summary>
    protected void AssertStaysIn(RoomDefinition room, float seconds)
    {
        for (int frame = 0; frame < seconds * Time.TargetFrameRate; frame++)
        {
            Tick();
            Assert.Equal((room.Value, false), (Rooms.CurrentRoom, Rooms.IsLoadingRoom));
        }
    }

    /// <summary>Lets time pass until a room is loaded, whichever it is.</summary>
    protected void AwaitAnyRoom() =>
        WaitUntil(() => ManagerRunner.Find<RoomManager>() is { IsLoadingRoom: false, CurrentRoom: not null });

    /// <summary>Lets time pass until this room is loaded.</summary>
    protected void AwaitRoom(RoomDefinition room) =>
        WaitUntil(() => ManagerRunner.Find<RoomManager>() is { IsLoadingRoom: false } rooms && rooms.CurrentRoom == room.Value);

    /// <summary>Goes to a room without using a door. If the splash is still playing, waits for its end first.</summary>
    protected void GoTo(RoomDefinition room)
    {
        AwaitAnyRoom();
        Rooms.SaveUnloadAndGoToRoom(room, RoomManager.DEFAULT_LOCATION);
        AwaitRoom(room);
    }

    /// <summary>Sends the game to the background and back. This saves the room, but unlike a restart, it keeps all objects.</summary>
    protected void PauseAndResume()
    {
        Game.Pause();
        Game.Resume();
        Tick(2);
    }
}
