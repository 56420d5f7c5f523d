namespace Core.Tests;

/// <summary>Tests the street that the games of the family share. Each game makes it longer to the right.</summary>
public class StreetRoomTests() : FrameworkTest(() => [new Family()])
{
    [Fact]
    public void The_street_is_as_long_as_the_last_app_that_there_is_and_this_app_s_places_stay_where_they_are()
    {
        var street = new StreetRoom
        {
            Name = "Street",
            RightLimit = 20,
            roomSettingOverrides =
            [
                StreetPartOf(gameId: 1, right: 40),
                StreetPartOf(gameId: 2, right: 80),
                StreetPartOf(gameId: 3, right: 120),
            ],
        };
        street.InitializeRoom(Rooms);

        Assert.Equal(20, CameraAfterGoingTo(street, RoomManager.DEFAULT_LOCATION)); // the middle of this game's part
        Assert.Equal(80, street.RightLimit);
        Assert.Equal(30, CameraAfterGoingTo(street, street.CalculateRealPercentageFromPosition(30)));

        PauseAndResume();
        Assert.Equal(30, CameraAfterGoingTo(street, Rooms.LastLocationPercentage));
    }

    private static StreetRoom.RoomSettingOverride StreetPartOf(int gameId, float right) =>
        new() { gameId = gameId, roomLimits = new Vector2(0, right), cameraPositionInRoom = 0.5f };

    private float CameraAfterGoingTo(Room room, float startLocation)
    {
        GoTo(World.Home);
        Rooms.SaveUnloadAndGoToRoom(room, startLocation);
        WaitSeconds(1);
        return Camera.Main!.Transform.X;
    }

    /// <summary>Says that game 1 is being played, game 2 has been published, and game 3 has not.</summary>
    public sealed class Family : AppManager
    {
        public override bool IsActiveGame(int gameId) => gameId == 1;

        public override bool IsAppPublished(int gameId) => gameId == 2;
    }
}
