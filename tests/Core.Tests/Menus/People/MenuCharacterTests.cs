using Framework.Extensions;
using Framework.UI;

namespace Core.Tests;

/// <summary>Tests the people strip, which shows photographs of people who are out of view or in other rooms.</summary>
public class MenuCharacterTests : MenuTest
{
    private static readonly Vector2 _emptySpot = new(8, 3); // in the room

    public MenuCharacterTests() => StartNewWorldWithPeople();

    private static float CameraHeight => Camera.Main!.Transform.Y;

    [Fact]
    public void It_shows_those_of_a_kind_who_are_out_of_view_or_in_other_rooms()
    {
        float height = CameraHeight;
        ToggleStrip(WOMEN);
        Assert.Equal(["Eva", "Ida"], NamesInStrip);
        Assert.Equal(height + Strip.CameraYSlideOffset, CameraHeight, precision: 3);

        ToggleStrip(MEN);
        Assert.Equal(["Tom"], NamesInStrip);
        Strip.Show(MEN, force: true);
        WaitSeconds(1);
        Assert.Equal(["Tom"], NamesInStrip);

        ToggleStrip(MEN);
        Assert.False(Strip.isOpen);
        Assert.Equal(height, CameraHeight, precision: 3);
        Assert.Empty(FindAll<CharacterController>("Eva"));
    }

    [Fact]
    public void A_kind_that_is_chosen_while_it_still_slides_is_shown_next()
    {
        Strip.Show(WOMEN, force: false);
        WaitSeconds(0.2f);
        Strip.Show(MEN, force: false);
        WaitSeconds(0.6f);
        Strip.Show(WOMEN, force: false);
        Strip.Show(MEN, force: false);
        WaitSeconds(2);
        Assert.Equal(["Tom"], NamesInStrip);

        Strip.Show(MEN, force: false);
        Strip.Show(MEN, force: false);
        WaitSeconds(2);
        Assert.False(Strip.isOpen);
    }

    [Fact]
    public void Further_taps_on_a_kind_that_is_still_opening_leave_it_open()
    {
        Strip.Show(WOMEN, force: false);
        Strip.Show(WOMEN, force: false);
        WaitSeconds(0.2f);
        Strip.Show(MEN, force: false);
        Strip.Show(WOMEN, force: false);
        WaitSeconds(2);
        Assert.Equal(["Eva", "Ida"], NamesInStrip);
    }

    [Fact]
    public void Opened_on_the_way_upstairs_it_leaves_the_view_there()
    {
        Rooms.GameCameraController.FreeTweenCamera(10, 12, duration: 1);
        WaitSeconds(0.3f);
        ToggleStrip(WOMEN);
        ToggleStrip(WOMEN);
        AssertNear(new Vector2(10, 12), Camera.Main!.Transform.PositionXY);
    }

    [Fact]
    public void A_second_press_while_it_closes_does_not_fetch_the_view_back_from_upstairs()
    {
        ToggleStrip(WOMEN);
        Strip.Hide(force: false);
        WaitSeconds(0.3f);
        Rooms.GameCameraController.FreeTweenCamera(10, 12, duration: 0.3f);
        WaitSeconds(0.2f);
        Strip.Hide(force: false);
        WaitSeconds(1);
        AssertNear(new Vector2(10, 12), Camera.Main!.Transform.PositionXY);
    }

    [Fact]
    public void A_press_beside_it_closes_it_unless_somebody_objects()
    {
        ToggleStrip(WOMEN);
        Strip.shouldClose += Never;
        Tap(_emptySpot);
        WaitSeconds(1);
        Assert.True(Strip.isOpen);

        Strip.shouldClose -= Never;
        Tap(_emptySpot);
        WaitSeconds(1);
        Assert.False(Strip.isOpen);

        static bool Never() => false;
    }

    [Fact]
    public void A_person_put_in_here_comes_out_under_the_finger_elsewhere()
    {
        ToggleStrip(WOMEN);
        PutIntoStrip("Nora");
        WaitSeconds(0.6f);
        Assert.False(Person("Nora").GameObject.IsActiveSelf);
        Assert.Contains("Nora", NamesInStrip);

        GoTo(World.Outside);
        ToggleStrip(WOMEN);
        Finger finger = PullOut("Nora").Rest(20);
        AssertNear(new Vector2(Camera.Main!.Transform.X + 2, 2.5f), Person("Nora").Transform.PositionXY, within: 0.1f);
        Assert.Equal(Vector3.Zero, Person("Nora").Transform.GetChild(0).LocalPosition); // her picture is where she is
        Assert.Equal(["Ida"], NamesInStrip);

        finger.Up();
        WaitSeconds(1);
        Assert.Equal("Floor", Person("Nora").Transform.Parent!.Name);
        GoTo(World.Home);
        Assert.Empty(FindAll<CharacterController>("Nora"));
    }

    [Fact]
    public void A_person_who_was_put_away_can_be_pulled_straight_onto_a_chair()
    {
        Socket chair = Build(() => Things.AddSocket(7, 2, SocketTagValues.AREA_CHARACTER_SITTING));
        ToggleStrip(WOMEN);
        PutIntoStrip("Nora");
        WaitSeconds(0.6f);

        PullOut("Nora").MoveTo(chair.Transform.PositionXY).Rest(2).Up();
        Assert.Equal(Vector3.Zero, Person("Nora").Transform.GetChild(0).LocalPosition);
        WaitSeconds(0.6f);
        Assert.Equal(CharacterState.Sitting, Person("Nora").state);
    }

    [Theory]
    [InlineData(15, false)]
    [InlineData(16, true)]
    public void Sideways_scrolls_and_only_upwards_pulls(float pixelsUp, bool isPulledOut)
    {
        ToggleStrip(WOMEN);
        Vector2 start = Camera.Main!.WorldToScreen(PhotographOf("Eva").Transform.Position).XY();
        Vector2 left = start - new Vector2(60, 0);
        FingerDownOnScreen(start).MoveOnScreenTo(left, frames: 3).MoveOnScreenTo(left + new Vector2(0, pixelsUp)).Rest();

        var row = (RectTransform)Strip.elementsParent;
        Assert.True(row.AnchoredPosition.X < -20, "The photographs did not scroll along.");
        Assert.Equal(isPulledOut, Person("Eva").GameObject.IsActiveInHierarchy);
        if (isPulledOut) Assert.True(Person("Eva").Transform.Y > -2, "She fell from under a resting finger.");
    }

    [Fact]
    public void A_star_for_somebody_in_another_room_outlasts_a_visit_there_and_goes_when_they_are_pulled_out()
    {
        ToggleStrip(WOMEN);
        Tap(PhotographOf("Eva").FavouriteButton!.Transform.PositionXY);
        KillAndRestart();
        GoTo(World.Outside);
        GoTo(World.Home);

        ToggleStrip(FAVOURITES);
        Assert.Equal(["Eva"], NamesInStrip);
        PutIntoStrip("Nora");
        WaitSeconds(0.6f);
        PullOut("Eva").Up();
        LeaveAndComeBack();
        Rooms.GameCameraController.MoveCamera(15);
        ToggleStrip(FAVOURITES);
        Assert.Equal(["Nora"], NamesInStrip);
    }

    [Fact]
    public void Somebody_who_is_carried_in_another_room_can_be_pulled_out_alone()
    {
        // Only the favourites show a carrier beside whom they carry.
        Person("Ida").SetParent(Person("Tom"));
        foreach (string name in new string[] { "Ida", "Tom" }) Person(name).GetRequiredComponent<Shareable>().Favorite = 1;
        GoTo(World.Outside);
        ToggleStrip(FAVOURITES);
        Assert.Equal(["Tom", "Ida"], NamesInStrip);

        PullOut("Ida").MoveTo(Camera.Main!.Transform.X, 4.5f);
        GoTo(World.Home);
        Assert.Equal(["Nora", "Tom"], FindAll<CharacterController>().Select(person => person.Name).Order());
        GoTo(World.Outside);
        Assert.Equal(["Eva", "Ida"], FindAll<CharacterController>().Select(person => person.Name).Order());
    }

    [Fact]
    public void Two_fingers_can_each_pull_somebody_out()
    {
        var pulledOut = new List<string>();
        Strip.OnCharacterRemoved += person => pulledOut.Add(person.Name);
        ToggleStrip(WOMEN);
        PullOut("Ida");
        PullOut("Eva");
        Assert.Equal(["Ida", "Eva"], pulledOut);
    }

    [Fact]
    public void People_added_at_once_appear_in_turn_at_the_front()
    {
        ToggleStrip(MEN);
        Strip.AddCharacter(Person("Nora").GetRequiredComponent<Draggable>());
        Strip.AddCharacter(Person("Ida").GetRequiredComponent<Draggable>());
        Tick(3);
        Assert.Equal(["Nora", "Tom"], NamesInStrip);
        WaitSeconds(0.4f);
        Assert.Equal(["Ida", "Nora", "Tom"], NamesInStrip);
    }

    [Theory]
    [InlineData("finished")]
    [InlineData("closed")]
    [InlineData("hidden")]
    [InlineData("shown anew")]
    [InlineData("destroyed")]
    [InlineData("paused")]
    public void However_a_photograph_ends_the_person_is_back_in_their_chair(string ending)
    {
        Socket chair = Build(() => Things.AddSocket(20, 2, SocketTagValues.AREA_CHARACTER_SITTING, name: "Chair"));
        Rooms.GameCameraController.MoveCamera(24);
        Drag(Person("Tom").Transform.PositionXY, chair.Transform.PositionXY);
        WaitSeconds(0.6f);
        Rooms.GameCameraController.MoveCamera(0);

        Strip.Show(MEN, force: false);
        WaitUntil(() => Person("Tom").Transform.X < -9000); // he stands far outside the room for his photograph
        Assert.Equal(CharacterState.Standing, Person("Tom").state);
        switch (ending)
        {
            case "finished": Tick(); break;
            case "closed": Strip.Hide(force: false); break;
            case "hidden": Strip.Hide(); break;
            case "shown anew": PhotographOf("Tom").Show(100, 0); break;
            case "destroyed": Strip.DestroyMenuCharacterElements(); break;
            case "paused": Restart(); break;
        }

        CharacterController tom = Person("Tom");
        Assert.Equal((CharacterState.Sitting, "Chair"), (tom.state, tom.Transform.Parent?.Name));
        AssertNear(new Vector2(20, 2), tom.Transform.PositionXY);
    }

    [Fact]
    public void A_photograph_is_valid_if_anything_shows_on_it()
    {
        var photograph = new Texture2D(30, 20);
        photograph.SetPixels(new IntRect(0, 0, 30, 20), new ByteColor[30 * 20]);
        Assert.Equal(
            "Captured texture width: 30, height: 20, Check resolution: (15, 10)",
            MenuCharacterElement.IsCaptureValid(photograph));

        photograph.SetPixel(28, 18, Color.White);
        Assert.Null(MenuCharacterElement.IsCaptureValid(photograph));
    }
}
