using Content;
using Framework.Extensions;
using Framework.UI;

namespace Play;

/// <summary>
/// Tests the truck that brings into the street what children have bought in the shop: toys, and parcels with new looks for furniture. A
/// parcel opens by itself, and takes the child to the room of that furniture.
/// </summary>
public class DeliveryTests() : PresentsTest(Shop.Definition)
{
    // The names of the buttons in the shop.
    private const string DRAGON = "OrderedDragon";
    private const string KOALA = "OrderedKoala";
    private const string SOFA_LOOK = "SofaWaves";
    private const string ARMCHAIR_LOOK = "ArmchairHearts";
    private const string FRIDGE_LOOK = "FridgeDots";

    private static bool IsTruckComing => Scenes.FindComponent<StreetTruck>() != null;

    private static int DragonCount => All<Draggable>().Count(toy => toy.keyTag == ToysToOrder.Dragon.Kind.Value);

    [Fact]
    public void A_bought_toy_comes_once_even_after_the_game_was_closed()
    {
        Buy(DRAGON);
        Restart();
        Enter(Street.Definition);
        Assert.True(IsTruckComing);

        WaitUntil(() => DragonCount > 0);
        WaitSeconds(2);
        Draggable dragon = All<Draggable>().Single(toy => toy.keyTag == ToysToOrder.Dragon.Kind.Value);
        Assert.NotNull(dragon.GetComponentAbove<PlacementCollider>());
        Assert.InRange(dragon.Transform.X - Camera.Main!.Transform.X, -4.6f, -2); // behind the truck, and in view at 4:3
        WaitUntil(() => !IsTruckComing);

        LeaveAndComeBack();
        Assert.False(IsTruckComing);
        Assert.Equal(1, DragonCount);
    }

    [Fact]
    public void The_truck_stops_before_nobody()
    {
        Buy(DRAGON);
        Enter(Street.Definition);
        StreetTruck truck = Find<StreetTruck>();
        WaitUntil(() => truck.Transform.X == truck.targetXPosition);
        Rect hidden = truck.CalculateBoundsFromRenderers(); // all that the truck may hide
        Assert.DoesNotContain(All<CharacterController>(), person => hidden.Contains(person.socketData.face!.Transform.PositionXY));
    }

    [Fact]
    public void A_toy_that_was_delivered_just_before_a_kill_is_brought_again()
    {
        Buy(DRAGON);
        Enter(Street.Definition);
        WaitUntil(() => DragonCount > 0);
        Saves.saveEnabled = false; // the game is killed, and can't save the street
        Restart();

        Assert.Equal(0, DragonCount);
        WaitUntil(() => DragonCount > 0);
    }

    [Fact]
    public void The_view_is_as_high_as_before_when_the_strip_of_people_closes_for_the_truck()
    {
        Buy(DRAGON);
        Enter(Street.Definition);
        float viewY = Camera.Main!.Transform.Y; // the view sinks while the strip is open

        // The first button of the menu opens the strip with the men.
        MenuMain menu = Find<MenuMain>();
        Click(menu.mainMenuButton!);
        Click(menu.GetModuleAt(0).interactionBase!);
        WaitUntil(() => !menu.GameObject.IsActiveSelf); // the strip opens, and the view begins to sink

        var topOfScreen = new Vector2(0.5f, 0.97f);
        TapOnScreen(topOfScreen * Screen.Size);
        WaitUntil(() => DragonCount > 0);
        Assert.Equal(viewY, Camera.Main.Transform.Y);
        Assert.False(PeopleStrip.isOpen);
    }

    [Theory]
    [InlineData(DRAGON)]
    [InlineData(SOFA_LOOK)]
    public void A_parcel_that_is_left_unopened_is_not_saved_but_brought_again(string ware)
    {
        Buy(ware);
        Enter(Street.Definition);
        AwaitParcel();
        LeaveAndComeBack();

        Draggable parcel = Assert.Single(All<Draggable>(), thing => thing.Name.StartsWith("Parcel"));
        Assert.NotNull(parcel.GetComponentAbove<StreetTruck>());
    }

    [Fact]
    public void Bought_looks_come_room_by_room_after_the_toys()
    {
        foreach (string ware in new string[] { SOFA_LOOK, FRIDGE_LOOK, ARMCHAIR_LOOK, DRAGON }) Buy(ware);
        Enter(Street.Definition);
        WaitUntil(() => DragonCount > 0);

        LeaveAndComeBack();
        AwaitRoom(LivingRoom.Definition); // a parcel takes the child there
        WaitUntil(() => LooksOf("Sofa").Received(Looks.WavySofa!));
        Assert.True(LooksOf("Armchair").Received(Looks.HeartArmchair!));

        Enter(Street.Definition);
        AwaitRoom(Kitchen.Definition);
        WaitUntil(() => LooksOf("Fridge").Received(Looks.DottedFridge!));
        Enter(Street.Definition);
        Assert.False(IsTruckComing);
    }

    [Fact]
    public void Another_installed_app_sends_its_look_once()
    {
        Enter(Street.Definition);
        Assert.False(IsTruckComing);

        Device.Kind = PlatformKind.Android;
        Device.InstalledApps = [App.SEA]; // this app gives a sofa with waves
        LeaveAndComeBack();
        Assert.IsType<SkinTruck>(Find<StreetTruck>());
        AwaitRoom(LivingRoom.Definition);
        WaitUntil(() => LooksOf("Sofa").Received(Looks.WavySofa!));

        Enter(Street.Definition);
        Assert.False(IsTruckComing);
    }

    [Fact]
    public void A_parcel_takes_nobody_away_from_the_sticker_book()
    {
        Buy(SOFA_LOOK);
        Enter(Street.Definition);
        AwaitParcel();
        Find<GiftMenu>().OpenBook(silent: true);
        AssertStaysIn(Street.Definition, seconds: 5);
        Find<GiftMenu>().CloseBook(silent: true);
        AwaitRoom(LivingRoom.Definition);
    }

    [Theory]
    [InlineData(DRAGON)]
    [InlineData(SOFA_LOOK)]
    public void A_delivery_takes_the_view_from_nobody_who_plays(string ware)
    {
        Buy(ware);
        Enter(Street.Definition);
        Finger finger = Press(All<Draggable>().First(toy => Reach.FindTouchableSpot(toy) is not null));
        float view = Camera.Main!.Transform.X;
        WaitSeconds(10);
        Assert.Equal(view, Camera.Main.Transform.X);

        finger.Up();
        AwaitParcel();
        Assert.NotEqual(view, Camera.Main.Transform.X);
    }

    [Fact]
    public void A_parcel_waits_until_the_child_has_put_down_what_it_holds()
    {
        Buy(SOFA_LOOK);
        Enter(Street.Definition);
        AwaitParcel();
        Finger finger = FingerDownOnScreen(Screen.Size / 2);
        AssertStaysIn(Street.Definition, seconds: 5);
        finger.Up();
        AwaitRoom(LivingRoom.Definition);
    }

    [Fact]
    public void A_look_that_is_unpacked_while_its_room_is_loaded_anew_is_sent_again()
    {
        // A parcel for the living room is unpacked.
        Skins.SkinUnboxAnimationHandler!.GoToRoomAndCollectSkins(new SkinTruckBoxInfo(
            App.SEA, LivingRoom.Definition.Name, unboxTruckSkinIcon: null, unboxTruckSkinIcons: [], StreetTruckLoad.LoadType.Gifts));
        AwaitRoom(LivingRoom.Definition);

        // Meanwhile, the child plays in another app, which saves the shared world. So this game loads the room anew.
        Game.Pause();
        CommonData shared = Json.Read<CommonData>(File.ReadAllText(Saves.GetCommonPath()));
        shared.SaveIndex++; // counts how often any app has saved
        File.WriteAllText(Saves.GetCommonPath(), Json.Write(shared));
        Game.Resume();
        WaitUntil(() => Rooms.CurrentRoom is { IsLoaded: false });

        // The box on the screen ends its animation while there is no room.
        Find<DailyGiftUnbox>().CompleteAnimation();
        Assert.False(Saves.ReceivedSkinsFromGame(App.SEA));
    }

    [Fact]
    public void No_truck_comes_while_gifts_are_paused()
    {
        Buy(DRAGON);
        Gifts.enableDailyGifts = false;
        Enter(Street.Definition);
        Assert.False(IsTruckComing);

        Gifts.ResumeDailyGifts();
        LeaveAndComeBack();
        Assert.True(IsTruckComing);
    }

    [Fact]
    public void Two_toys_that_were_bought_lie_beside_each_other()
    {
        Enter(Shop.Definition);
        Buy(DRAGON);
        Buy(KOALA);
        Enter(Street.Definition);
        WaitUntil(() => All<Draggable>().Exists(toy => toy.Name.StartsWith("Koala", StringComparison.Ordinal)));
        WaitSeconds(3);
        Assert.True(MathF.Abs(Toy("Dragon(Clone)").Transform.X - Toy("Koala(Clone)").Transform.X) > 0.8f);
    }

    /// <summary>Waits until the truck has put a parcel down in the street.</summary>
    private void AwaitParcel() =>
        WaitUntil(() => Scenes.FindComponent<StreetTruckBox>()?.GetComponentAbove<PlacementCollider>() != null);
}
