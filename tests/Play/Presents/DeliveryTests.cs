using Content;
using Framework.Extensions;
using Framework.UI;

namespace Play;

public class DeliveryTests() : PresentsTest(Shop.Definition)
{
    private static bool IsATruckComing => Scenes.FindComponent<StreetTruck>() != null;

    private static int Dragons => All<Draggable>().Count(toy => toy.keyTag == ToysToOrder.Dragon.Kind.Value);

    [Fact]
    public void A_bought_toy_comes_once_even_after_the_game_was_closed()
    {
        Buy("OrderedDragon");
        Restart();
        Enter(Street.Definition);
        Assert.True(IsATruckComing);

        WaitUntil(() => Dragons > 0);
        WaitSeconds(2);
        Draggable dragon = All<Draggable>().Single(toy => toy.keyTag == ToysToOrder.Dragon.Kind.Value);
        Assert.NotNull(dragon.GetComponentAbove<PlacementCollider>());
        Assert.InRange(dragon.Transform.X - Camera.Main!.Transform.X, -4.6f, -2); // behind the truck, and in view at 4:3
        WaitUntil(() => !IsATruckComing);

        LeaveAndComeBack();
        Assert.False(IsATruckComing);
        Assert.Equal(1, Dragons);
    }

    [Fact]
    public void The_truck_stops_before_nobody()
    {
        Buy("OrderedDragon");
        Enter(Street.Definition);
        StreetTruck truck = Find<StreetTruck>();
        WaitUntil(() => truck.Transform.X == truck.targetXPosition);
        Rect hidden = truck.CalculateBoundsFromRenderers();
        Assert.DoesNotContain(All<CharacterController>(), person => hidden.Contains(person.socketData.face!.Transform.PositionXY));
    }

    [Fact]
    public void A_toy_that_was_delivered_just_before_a_kill_is_brought_again()
    {
        Buy("OrderedDragon");
        Enter(Street.Definition);
        WaitUntil(() => Dragons > 0);
        Saves.saveEnabled = false;
        Restart();

        Assert.Equal(0, Dragons);
        WaitUntil(() => Dragons > 0);
    }

    [Fact]
    public void The_view_is_as_high_as_before_when_the_strip_of_people_closes_for_the_truck()
    {
        Buy("OrderedDragon");
        Enter(Street.Definition);
        float height = Camera.Main!.Transform.Y;
        MenuMain menu = Find<MenuMain>();
        Click(menu.mainMenuButton!);
        Click(menu.GetModuleAt(0).interactionBase!);
        WaitUntil(() => !menu.GameObject.IsActiveSelf); // the camera sets out

        TapOnScreen(new Vector2(0.5f, 0.97f) * Screen.Size);
        WaitUntil(() => Dragons > 0);
        Assert.Equal((height, false), (Camera.Main.Transform.Y, Find<MenuCharacter>().isOpen));
    }

    [Theory]
    [InlineData("OrderedDragon")]
    [InlineData("SofaWaves")]
    public void A_parcel_that_is_left_unopened_is_not_saved_but_brought_again(string ware)
    {
        Buy(ware);
        Enter(Street.Definition);
        WaitUntil(() => Scenes.FindComponent<StreetTruckBox>()?.GetComponentAbove<PlacementCollider>() != null);
        LeaveAndComeBack();

        Assert.NotNull(Assert.Single(All<Draggable>(), thing => thing.Name.StartsWith("Parcel"))
            .GetComponentAbove<StreetTruck>());
    }

    [Fact]
    public void Bought_looks_come_room_by_room_after_the_toys()
    {
        foreach (string ware in new string[] { "SofaWaves", "FridgeDots", "ArmchairHearts", "OrderedDragon" })
            Buy(ware);
        Enter(Street.Definition);
        WaitUntil(() => Dragons > 0);

        LeaveAndComeBack();
        AwaitRoom(LivingRoom.Definition);
        WaitUntil(() => LooksOf("Sofa").Received(Looks.WavySofa!));
        Assert.True(LooksOf("Armchair").Received(Looks.HeartArmchair!));

        Enter(Street.Definition);
        AwaitRoom(Kitchen.Definition);
        WaitUntil(() => LooksOf("Fridge").Received(Looks.DottedFridge!));
        Enter(Street.Definition);
        Assert.False(IsATruckComing);
    }

    [Fact]
    public void Another_installed_app_sends_its_look_once()
    {
        Enter(Street.Definition);
        Assert.False(IsATruckComing);

        Device.Kind = PlatformKind.Android;
        Device.InstalledApps = [App.SEA];
        LeaveAndComeBack();
        Assert.IsType<SkinTruck>(Find<StreetTruck>());
        AwaitRoom(LivingRoom.Definition);
        WaitUntil(() => LooksOf("Sofa").Received(Looks.WavySofa!));

        Enter(Street.Definition);
        Assert.False(IsATruckComing);
    }

    [Fact]
    public void A_parcel_takes_nobody_away_from_the_sticker_book()
    {
        Buy("SofaWaves");
        Enter(Street.Definition);
        WaitUntil(() => Scenes.FindComponent<StreetTruckBox>()?.GetComponentAbove<PlacementCollider>() != null);
        Find<GiftMenu>().OpenBook(silent: true);
        AssertStaysIn(Street.Definition, seconds: 5);
        Find<GiftMenu>().CloseBook(silent: true);
        AwaitRoom(LivingRoom.Definition);
    }

    [Theory]
    [InlineData("OrderedDragon")]
    [InlineData("SofaWaves")]
    public void A_delivery_takes_the_view_from_nobody_who_plays(string ware)
    {
        Buy(ware);
        Enter(Street.Definition);
        Finger finger = Press(All<Draggable>().First(toy => Reach.FindTouchableSpot(toy) is not null));
        float view = Camera.Main!.Transform.X;
        WaitSeconds(10);
        Assert.Equal(view, Camera.Main.Transform.X);

        finger.Up();
        WaitUntil(() => Scenes.FindComponent<StreetTruckBox>()?.GetComponentAbove<PlacementCollider>() != null);
        Assert.NotEqual(view, Camera.Main.Transform.X);
    }

    [Fact]
    public void A_parcel_waits_until_the_child_has_put_down_what_it_holds()
    {
        Buy("SofaWaves");
        Enter(Street.Definition);
        WaitUntil(() => Scenes.FindComponent<StreetTruckBox>()?.GetComponentAbove<PlacementCollider>() != null);
        Finger finger = FingerDownOnScreen(new Vector2(0.5f, 0.5f) * Screen.Size);
        AssertStaysIn(Street.Definition, seconds: 5);
        finger.Up();
        AwaitRoom(LivingRoom.Definition);
    }

    [Fact]
    public void A_look_that_is_unpacked_while_its_room_is_loaded_anew_is_sent_again()
    {
        Skins.SkinUnboxAnimationHandler!.GoToRoomAndCollectSkins(
            new SkinTruckBoxInfo(App.SEA, LivingRoom.Definition.Name, null, [], StreetTruckLoad.LoadType.Gifts));
        AwaitRoom(LivingRoom.Definition);
        Game.Pause();
        CommonData shared = Json.Read<CommonData>(File.ReadAllText(Saves.GetCommonPath()));
        shared.SaveIndex++; // by another app, in which the child has played meanwhile
        File.WriteAllText(Saves.GetCommonPath(), Json.Write(shared));
        Game.Resume();
        WaitUntil(() => Rooms.CurrentRoom is { IsLoaded: false });
        Find<DailyGiftUnbox>().CompleteAnimation();
        Assert.False(Saves.ReceivedSkinsFromGame(App.SEA));
    }

    [Fact]
    public void No_truck_comes_while_gifts_are_paused()
    {
        Buy("OrderedDragon");
        Gifts.enableDailyGifts = false;
        Enter(Street.Definition);
        Assert.False(IsATruckComing);

        Gifts.ResumeDailyGifts();
        LeaveAndComeBack();
        Assert.True(IsATruckComing);
    }

    [Fact]
    public void Two_toys_that_were_bought_lie_beside_each_other()
    {
        Enter(Shop.Definition);
        Buy("OrderedDragon");
        Buy("OrderedKoala");
        Enter(Street.Definition);
        WaitUntil(() => All<Draggable>().Exists(toy => toy.Name.StartsWith("Koala", StringComparison.Ordinal)));
        WaitSeconds(3);
        Assert.True(MathF.Abs(Toy("Dragon(Clone)").Transform.X - Toy("Koala(Clone)").Transform.X) > 0.8f);
    }
}
