using Content;
using Framework.Actions;

namespace Play;

public class MainMenuTests : PlayTest
{
    public MainMenuTests() => AwaitRoom(MainMenu.Definition);

    [Fact]
    public void The_play_button_leads_to_the_entrance_and_after_a_restart_to_the_last_room()
    {
        Room entrance = Rooms.FindRoom(Room.RoomTypes.Entrance)!;
        Tap(Find<MainMenuNavigator>().Transform.PositionXY);
        WaitUntil(() => Find<LoadingScreenHandler>().IsVisible);
        Assert.NotNull(Find<LoadingScreenHandler>().tooltipsGameObject.GetRequiredComponent<Image>().Sprite);
        WaitUntil(() => Rooms.CurrentRoom == entrance && !Rooms.IsLoadingRoom);

        GoTo(LivingRoom.Definition);
        RestartGame();
        AwaitRoom(MainMenu.Definition);
        Tap(Find<MainMenuNavigator>().Transform.PositionXY);
        AwaitRoom(LivingRoom.Definition);
    }

    [Fact]
    public void The_loading_screen_shows_the_hour_that_it_is()
    {
        GoTo(LivingRoom.Definition);
        foreach (bool isDay in new bool[] { false, true })
        {
            ManagerRunner.Find<EnvironmentManager>()!.SetDayTime(isDay);
            Rooms.ShowLoadingScreen();
            Transform screen = Find<LoadingScreenHandler>().Transform;
            Assert.Equal(isDay, screen.FindChild("By day")!.GameObject.IsActiveInHierarchy);
            Assert.Equal(!isDay, screen.FindChild("By night")!.GameObject.IsActiveInHierarchy);
            Rooms.HideLoadingScreen();
        }
    }

    [Theory, InlineData(1024, 768), InlineData(600, 900)]
    public void The_whole_family_is_in_a_narrow_window(int width, int height)
    {
        Screen.Resize(width, height);
        Tick(2);
        Rect view = ComponentExtensions.CalculateMainCameraBounds();
        foreach (string who in new string[] { "granny", "girl", "boy", "baby" })
        {
            Bounds box = Scenes.FindComponents<Clickable>().Single(thing => thing.Name == who).clickableCollider.Bounds;
            Assert.True(view.Contains(box.Min.XY()) && view.Contains(box.Max.XY()), $"{who} is cut off.");
        }
    }

    [Fact]
    public void All_that_is_on_the_house_and_in_its_garden_can_be_reached_and_stirs_at_a_touch()
    {
        Screen.Resize(1950, 768);
        Tick();
        List<Clickable> things =
            Scenes.FindComponents<Clickable>().FindAll(thing => thing.GetComponent<ActionTransformPunch>() != null);
        Assert.NotEmpty(things);

        foreach (Clickable thing in things)
        {
            Matrix4x4 atRest = thing.Transform.LocalToWorld;
            Vector2? spot = Reach.FindTouchableSpot(thing);
            Assert.True(spot is not null, $"{thing.Name} is hidden from every finger.");
            Tap(spot.Value);
            Assert.True(thing.Transform.LocalToWorld != atRest, $"{thing.Name} did not stir.");
        }
    }

    [Fact]
    public void All_that_moves_answers_a_touch_with_a_sound_and_comes_to_rest_again()
    {
        Screen.Resize(1365, 768);
        Tick();
        List<Clickable> toys = Scenes.FindComponents<Clickable>().FindAll(toy => toy.GetComponent<Animator>() != null);
        Assert.Superset(new HashSet<string> { "granny", "girl", "boy", "baby", "Sun", "Big wheel", "Balloons" },
            toys.Select(toy => toy.Name).ToHashSet());

        foreach (Clickable toy in toys)
        {
            Animator animator = toy.GetRequiredComponent<Animator>();
            Tap(toy.clickableCollider.Bounds.Center.XY());
            Assert.True(animator.StateName == "Touched", $"{toy.Name} did not answer.");
            Assert.NotNull(toy.AudioController);
            WaitUntil(() => animator.StateName == "Idle", maxSeconds: 4);
        }
        Assert.DoesNotContain(Logged, line => line.Kind == LogKind.Warning);
    }
}
