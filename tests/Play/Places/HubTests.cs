using Content;
using Framework.Custom;
using Framework.Extensions;
using Framework.UI;

namespace Play;

/// <summary>Tests of the dream to which soap bubbles lead. It has a large book, and a bubble for each game of the family.</summary>
public class HubTests() : PlaceTest(Hub.Definition)
{
    private static Transform Book => Scenes.FindComponents<Transform>(includeInactive: true).Single(part => part.Name == "Open book");

    [Fact]
    public void The_book_opens_over_everything_in_the_middle_of_the_screen_and_closes_with_the_room()
    {
        Tap("Book stand/Book");
        WaitSeconds(1);
        Assert.True(Book.GameObject.IsActiveSelf);
        AssertNear(Camera.Main!.Transform.PositionXY, Book.PositionXY);
        Assert.Equal(SortingLayers.INTERACTIVE, Book.GetRequiredComponent<SortingGroup>().SortingLayerId); // as all that the book hides
        InputManager input = ManagerRunner.Find<InputManager>()!;
        for (float x = -5; x <= 5; x++)
        {
            for (float y = -3; y <= 3; y++)
            {
                var touched = (Component)input.GetObjectAtPosition(Book.PositionXY + new Vector2(x, y))!;
                Assert.True(touched.Transform.IsChildOf(Book), $"{x}, {y}: {touched.Transform.Path}");
            }
        }

        PauseAndResume();
        WaitSeconds(0.2f);
        Assert.False(Book.GameObject.IsActiveSelf);
        Assert.True(ManagerRunner.Find<MenuManager>()!.menuMain!.GameObject.IsActiveInHierarchy);
    }

    [Fact]
    public void The_back_key_closes_a_window_or_the_open_book_before_it_leads_to_the_main_menu()
    {
        Tap("Talloway Zoo");
        Find<StreetPopUp>();
        PressBack();
        WaitSeconds(1);
        Assert.Empty(Scenes.FindComponents<StreetPopUp>());

        MenuMain menu = ManagerRunner.Find<MenuManager>()!.menuMain!;
        Tap("Book stand/Book");
        WaitSeconds(1);
        PressBack();
        WaitSeconds(1);
        Assert.False(Book.GameObject.IsActiveSelf);
        Assert.True(menu.GameObject.IsActiveInHierarchy);

        PressBack();
        AwaitRoom(MainMenu.Definition);
    }

    [Theory, InlineData(40), InlineData(3290)]
    public void Small_things_that_are_let_go_behind_the_rim_come_forward(float x)
    {
        const float RIM_WIDTH = 1.5f; // units
        Carry(Toy("candy"), x, 740);
        Assert.InRange(Toy("candy").Transform.X, RIM_WIDTH, Board.Units(Here.Place.Width) - RIM_WIDTH);
    }

    [Fact]
    public void The_toys_leave_the_face_of_the_babys_cloud_in_sight() =>
        Assert.InRange(Toy("telescope").draggableCollider.Bounds.Max.X, 0, Person("Nilo").Transform.X);

    [Fact]
    public void In_an_upright_window_the_cross_of_the_book_is_in_view()
    {
        Screen.Resize(700, 1000);
        Tick(2);
        Tap("Book stand/Book");
        WaitSeconds(1);
        Vector2 cross = Book.FindChild("Close")!.PositionXY;
        Assert.True(ComponentExtensions.CalculateMainCameraBounds().Contains(cross));
        Tap(cross);
        Assert.False(Book.GameObject.IsActiveSelf);
    }

    [Fact]
    public void A_pause_while_the_book_opens_leaves_touches_alive()
    {
        Find<BubbleRoomHelper>().DisableInputs();
        PauseAndResume();
        WaitSeconds(0.2f);
        Tap("Book stand/Book");
        WaitSeconds(1);
        Assert.True(Book.GameObject.IsActiveSelf);
    }

    [Fact]
    public void Two_ride_there_from_the_beach_in_a_soap_bubble_and_another_leads_back()
    {
        GoTo(Harbour.Definition);
        NavigatorWithAnimation bubble = Find<NavigatorWithAnimation>();
        CharacterController[] riders = [.. Scenes.FindComponents<CharacterController>().Take(2)];
        string[] names = [.. riders.Select(rider => rider.Name)];
        foreach ((CharacterController rider, Socket seat) in riders.Zip(bubble.transferingSockets))
        {
            rider.GetRequiredComponent<SocketHandlerBase>().DiscardFromCurrentSocket(drop: false);
            Assert.True(seat.TryToReceive(rider.GameObject));
        }
        Tap(bubble.Transform.PositionXY);
        AwaitRoom(Hub.Definition);
        WaitSeconds(1);
        float[] positions = [.. names.Select(name => Find<CharacterController>(name).Transform.X)];
        Assert.True(MathF.Abs(positions[0] - positions[1]) > 1, "One stands before the other.");

        Tap(Find<RoomNavigatorWithPosition>().Transform.PositionXY);
        AwaitRoom(Harbour.Definition);
        Assert.All(names, name => Assert.DoesNotContain(Scenes.FindComponents<CharacterController>(), person => person.Name == name));
    }

    [Fact]
    public void This_games_own_bubble_leads_home()
    {
        Press(Part<Clickable>("Talloway/Way")).Rest(frames: 20).Up(); // small children press long
        AwaitRoom(LivingRoom.Definition);
        Assert.Equal(1, CountPlaying(Sounds.Ui.Travel));
    }

    [Fact]
    public void A_missing_games_bubble_opens_one_window_also_after_a_pause()
    {
        Vector2 zoo = Find<Clickable>("Talloway Zoo").Transform.PositionXY;
        for (int visit = 0; visit < 2; visit++)
        {
            Tap(zoo);
            WaitSeconds(0.3f);
            Tap(zoo);
            WaitSeconds(0.3f);
            Find<StreetPopUp>();
            PauseAndResume();
            WaitSeconds(0.3f);
            Assert.Empty(Scenes.FindComponents<StreetPopUp>(includeInactive: true));
        }
    }

    [Fact]
    public void What_grows_back_while_the_book_is_open_is_where_it_was()
    {
        Draggable toy = Toy("yo-yo");
        Vector2 first = toy.Transform.PositionXY;
        toy.DestroyMe(); // as a bin does
        WaitSeconds(toy.respawnInterval - 5);
        Press(Part<Clickable>("Book stand/Book")).Up();
        WaitSeconds(8); // the toy comes back meanwhile
        Tap("Open book/Close");
        WaitSeconds(1);
        AssertNear(first, toy.Transform.PositionXY, within: 0.05f);
    }

    [Fact]
    public void An_open_book_has_no_window_of_a_bubble_over_its_pages()
    {
        Tap("Talloway Zoo");
        Find<StreetPopUp>();
        Tap("Book stand/Book");
        WaitSeconds(1);
        Assert.True(IsShown("Open book"));
        Assert.Empty(Scenes.FindComponents<StreetPopUp>());
    }

    [Theory]
    [InlineData("Moon swing/Front")]
    [InlineData("Rain cloud")]
    public void A_lullaby_begins_anew_at_a_touch_only_and_is_not_sung_over_itself(string singer)
    {
        for (int i = 0; i < 3; i++)
        {
            Tap(singer);
            WaitSeconds(2.5f);
        }
        Assert.Equal(1, CountPlaying(Sounds.Music.Lullaby));

        LeaveAndComeBack();
        AssertStaysSilent(Sounds.Music.Lullaby, seconds: 1);
    }
}
