using Content;
using Framework.Extensions;
using Framework.UI;

namespace Play;

/// <summary>
/// Tests the round menu and what its buttons do: the strip of people at the lower edge of the screen, day and night, the weather, and the
/// reset in the main menu.
/// </summary>
public class MenuTests() : PlaceTest(LivingRoom.Definition)
{
    private static MenuManager Menus => ManagerRunner.Find<MenuManager>()!;

    /// <summary>
    /// The upper edge of the strip of people. While the strip is open, the view sinks to show it below the room, whose lower edge is at 0.
    /// </summary>
    private static float StripTop => PeopleStrip.Transform.Y;

    [Theory]
    [InlineData(1024, 768)]
    [InlineData(2520, 1080)]
    public void A_finger_reaches_every_button_and_none_lies_under_the_strip(int width, int height)
    {
        Screen.Resize(width, height);
        Choose("Toggle", "Girls");
        Assert.True(PeopleStrip.isOpen);

        List<ContextMenuUIButton> buttons = Menus.menuMain!.GetComponentsBelow<ContextMenuUIButton>();
        Assert.Equal(15, buttons.Count); // with the round button that opens and closes the menu
        foreach (ContextMenuUIButton button in buttons)
        {
            Vector2 pixel = Camera.Main!.WorldToScreen(button.Transform.Position).XY();
            Assert.Equal(button.GameObject, UserInterface.HitAt(pixel)?.GameObject);
            Assert.True(((RectTransform)button.Transform).WorldRect.Min.Y > StripTop, button.Name);
        }

        Assert.InRange(StripTop, 0, 0.1f); // no gap is seen between the room and the strip
    }

    [Theory]
    [InlineData(960, 1080)] // half a screen
    [InlineData(700, 1000)]
    public void In_an_upright_window_the_strip_shows_people_whole_and_no_bare_band_above_it(int width, int height)
    {
        Screen.Resize(width, height);
        Choose("Toggle", "Women");
        WaitSeconds(1);
        foreach (MenuCharacterElement picture in PeopleStrip.GetComponentsBelow<MenuCharacterElement>())
        {
            float top = picture.captureImage.RectTransform.WorldRect.Max.Y;
            Assert.True(top < ((RectTransform)picture.Transform).WorldRect.Max.Y, $"{picture.Name} is cut off.");
        }
        Assert.InRange(StripTop, -0.01f, 0.1f);

        Screen.Resize(1365, 768); // a wide window
        Tick(2);
        Assert.InRange(StripTop, -0.01f, 0.1f);
    }

    [Fact]
    public void Hour_and_weather_change_with_their_pictures()
    {
        Choose("Toggle", "Day and night", "Weather"); // from a sunny day to a rainy night
        AssertRainyNight();

        Restart();
        Assert.Equal(Pictures.Ui.ButtonDay.Value, Menus.menuMain!.dayNightButton!.GetRequiredComponent<Image>().Sprite);
        Assert.Equal(Pictures.Ui.ButtonRain.Value, Menus.menuMain.weatherButton!.GetRequiredComponent<Image>().Sprite);
    }

    [Fact]
    public void The_reset_button_fills_with_water_in_its_other_form()
    {
        GoTo(MainMenu.Definition);
        Menus.menuManagerData.SetupResetMenu(Menus.menuReset, ResetPanel.WaterButton); // as in a game whose world is under the sea
        MenuResetButton button = Assert.Single(Menus.menuReset!.GetComponentsBelow<MenuResetButton>());
        Transform water = ((MenuResetButtonCorvelle)button).water;

        Finger finger = FingerDown(Menus.menuReset.Transform.PositionXY);
        WaitSeconds(ResetPanel.HOLD_SECONDS / 2);
        Assert.InRange(water.LocalY, -20, -1); // the water has almost risen to 0
        finger.Up();
        WaitSeconds(0.2f);
        Assert.Equal(MenuResetButtonCorvelle.LOW_WATER_Y, water.LocalY);
    }

    /// <param name="letGoAtY">The height above the lower edge of the street at which the finger lets go of Granny.</param>
    [Theory]
    [InlineData(3)]
    [InlineData(0.9f)] // her feet still hang over the strip
    public void Granny_is_put_away_here_and_pulled_out_in_the_street_with_her_knitting(float letGoAtY)
    {
        PutAway("Granny");
        Assert.False(Person("Granny").GameObject.IsActiveSelf);

        Choose("Street");
        AwaitRoom(Street.Definition);
        PullOut("Granny", new Vector2(Camera.Main!.Transform.X, letGoAtY));

        CharacterController granny = Person("Granny");
        Assert.True(granny.GameObject.IsActiveInHierarchy);
        Assert.Equal(CharacterState.Standing, granny.state);
        Assert.True(granny.handRightFull); // with her knitting
        Assert.InRange(granny.GetRequiredComponent<Draggable>().GetLowestPoint, 0, 2.5f); // she stands on the ground
        Enter(LivingRoom.Definition);
        Assert.DoesNotContain(All<CharacterController>(includeInactive: true), person => person.Name == "Granny");
    }

    [Fact]
    public void A_sleeper_poses_with_open_eyes_and_sleeps_on()
    {
        CharacterController dad = Person("Dad");
        CharacterFace.VisualData face = dad.FindOwn<CharacterFace>()!.visualData;
        dad.ChangeBodyState(CharacterState.Sleeping);
        Vector3 place = dad.Transform.Position;
        LookAt(0);

        PeopleStrip.Show(dad.GetShareableCategory(), force: false);
        WaitUntil(() => dad.Transform.X < -9000); // for a moment, people are far out of sight, where their picture is taken
        Assert.Equal(CharacterState.Standing, dad.state);
        Assert.Equal(face.eyesOpen, face.eyes!.Sprite);

        WaitSeconds(5);
        Assert.Equal(CharacterState.Sleeping, dad.state);
        Assert.Equal(face.eyesClose, face.eyes.Sprite);
        Assert.Equal(place, dad.Transform.Position);

        Tap(Find<MenuCharacterElement>("Element: Dad").FavouriteButton!.Transform.PositionXY);
        Assert.Equal(1u, dad.GetRequiredComponent<Shareable>().Favorite);
    }

    [Fact]
    public void A_toy_let_go_over_the_strip_comes_to_lie_in_the_room()
    {
        Draggable teapot = Toy("teapot");
        Finger finger = Hold(teapot, teapot.Transform.PositionXY + Vector2.UnitY);
        OpenPeopleStrip("Male Adult");
        WaitSeconds(1);
        finger.MoveTo(Camera.Main!.Transform.X, -2, frames: 5).Rest(10).Up(); // the strip is below 0
        WaitSeconds(3);
        Assert.True(teapot.GameObject.IsActiveInHierarchy);
        Assert.True(teapot.GetLowestPoint is > 0 and < 3); // on the floor
    }

    [Fact]
    public void After_a_reset_everybody_is_back_in_their_place_while_hour_and_weather_stay()
    {
        List<(string Name, CharacterState State, Vector2 Position)> authored = Everybody();
        PutAway("Granny");
        Choose("Day and night", "Weather", "Home");
        AwaitRoom(MainMenu.Definition);

        // A press that ends too early shows the last picture of the warning, and resets nothing.
        Finger finger = FingerDown(Menus.menuReset!.Transform.PositionXY);
        WaitSeconds(ResetPanel.HOLD_SECONDS - 0.2f);
        GameObject warning = Menus.menuReset.Transform.FindChild("Warning")!.GameObject;
        Assert.Equal(["reset-step-6"], warning.Transform.Children.Where(step => step.GameObject.IsActiveSelf).Select(step => step.Name));
        finger.Up();
        Assert.False(warning.IsActiveSelf);
        Enter(LivingRoom.Definition);
        Assert.NotEqual(authored, Everybody());

        // A press that is long enough brings everybody back.
        GoTo(MainMenu.Definition);
        finger = FingerDown(Menus.menuReset.Transform.PositionXY);
        WaitSeconds(ResetPanel.HOLD_SECONDS + 0.2f);
        finger.Up();
        Enter(LivingRoom.Definition);
        Assert.Equal(authored, Everybody());
        AssertRainyNight();

        static List<(string Name, CharacterState State, Vector2 Position)> Everybody() =>
        [
            .. All<CharacterController>().OrderBy(person => person.Name)
                .Select(person => (person.Name, person.state, person.Transform.PositionXY)),
        ];
    }

    [Fact]
    public void The_shopkeeper_is_up_again_in_the_shop_after_being_put_to_bed_elsewhere()
    {
        Enter(Bedroom.Definition);
        Socket bed = All<Socket>().First(socket => socket.HasTag(SocketTagValues.AREA_CHARACTER_SLEEPING) && socket.Count == 0);
        LookAt(bed.Transform.X);
        PullOut(Cast.Shopkeeper.Name, bed.Transform.PositionXY);
        Assert.True(Person(Cast.Shopkeeper.Name).isSleeping);

        RestartGame();
        Enter(Shop.Definition);
        WaitSeconds(1);

        CharacterController keeper = Person(Cast.Shopkeeper.Name);
        Assert.Equal(CharacterState.Standing, keeper.state);
        Assert.True(keeper.Torso!.GameObject.IsActiveInHierarchy); // the blanket of a bed hides it
    }

    [Fact]
    public void Whoever_swims_in_the_sea_can_be_called_away_and_all_else_floats_on()
    {
        Enter(Harbour.Definition);
        Carry(Toy("Agatha"), 3450, 560); // into the sea, beside the gangway
        Carry(Toy("Fruit crate"), 3300, 560);
        WaitSeconds(2);
        Enter(Street.Definition);
        PullOut("Agatha", new Vector2(Camera.Main!.Transform.X, 3));

        Enter(Harbour.Definition);
        Assert.InRange(MeasureMovement(() => Toy("Fruit crate").Transform.Y), 0.05f, 0.6f); // it bobs up and down
    }

    private static void AssertRainyNight()
    {
        Assert.False(Sky.isDaytime);
        Assert.Equal(WeatherState.rain, Sky.weatherState);
    }

    /// <summary>Opens the strip of people, and carries a woman from there to a point in the room.</summary>
    private void PullOut(string woman, Vector2 to)
    {
        Choose("Toggle", "Women");
        Vector2 picture = Find<MenuCharacterElement>($"Element: {woman}").Transform.PositionXY;
        FingerDown(picture).MoveTo(picture + Vector2.UnitY).MoveTo(to, frames: 5).Rest(10).Up();
        WaitSeconds(2);
    }

    /// <summary>Carries a woman from the room onto the strip of people.</summary>
    private void PutAway(string woman)
    {
        Vector2 spot = Reach.FindTouchableSpot(Person(woman).GetRequiredComponent<Draggable>())!.Value;
        LookAt(spot.X - 2);
        Choose("Toggle", "Women");
        FingerDown(spot).MoveTo(spot.X, -1.4f, frames: 8).Rest().Up();
        WaitSeconds(1);
    }

    /// <summary>Taps buttons of the round menu one after the other. "Toggle" opens the menu.</summary>
    private void Choose(params string[] buttons)
    {
        WaitSeconds(0.5f);
        foreach (string name in buttons)
        {
            Tap(Find<ContextMenuUIButton>(name).Transform.PositionXY);
            WaitSeconds(1.2f);
        }
    }
}
