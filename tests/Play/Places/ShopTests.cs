using Content;
using Framework.Extensions;

namespace Play;

public class ShopTests() : PeopleTest(Shop.Definition)
{
    [Fact]
    public void The_shopkeeper_stands_behind_the_counter_once_also_at_the_second_visit()
    {
        LeaveAndComeBack();
        LeaveAndComeBack();

        CharacterController keeper = Assert.Single(All<CharacterController>(), person => person.Name.StartsWith("Shopkeeper"));
        Assert.True(keeper.IsChildOf(Part<Socket>("Checkout/Standing place")));
    }

    [Fact]
    public void A_shelf_refills_and_the_trolley_takes_the_goods_along()
    {
        RemoveEverybody();
        Transform spotOnShelf = Part<ConstantSimpleSpawner>("Food shelf/Refill").Transform;
        Draggable honey = spotOnShelf.GetComponentBelow<Draggable>()!;
        Draggable trolley = Toy("Trolley");

        Carry(honey, trolley.Transform.PositionXY + new Vector2(0, 1.6f));
        Carry(trolley, 2800, 730);
        WaitSeconds(3);

        Assert.True(honey.IsChildOf(trolley));
        Assert.InRange(honey.Transform.X, 27, 29); // where the trolley went
        Assert.NotNull(spotOnShelf.GetComponentBelow<Draggable>());
    }

    [Theory, InlineData(1.4f), InlineData(1.9f)]
    public void What_the_full_trolley_does_not_take_lies_before_it_and_not_as_if_it_were_inside(float letGoAt)
    {
        Draggable trolley = Toy("Trolley");
        Socket inside = Part<Socket>("Trolley/Inside");
        inside.maxAcceptedItems = inside.Count;

        Carry(Toy("watermelon"), trolley.Transform.PositionXY + new Vector2(0, letGoAt));

        Assert.True(Toy("watermelon").GetLowestPoint < trolley.GetLowestPoint);
    }

    [Fact]
    public void Cold_food_is_seen_through_the_glass_and_taken_once_the_doors_are_open()
    {
        List<Draggable> food = Part<Transform>("Chiller/Inside").GetComponentsBelow<Draggable>();
        Assert.Equal(0, food.Count(IsInReach));
        Carry(Toy("Mabel"), 1330, 740);
        Assert.Equal(0, food.Count(IsInReach)); // people who stand before the chiller don't open it
        Carry(Toy("Mabel"), 1850, 740);
        Tap("Chiller/fridge-doors-closed");
        Assert.Equal(food.Count, food.Count(IsInReach));

        static bool IsInReach(Draggable thing) => Reach.FindTouchableSpot(thing) is not null;
    }

    [Theory]
    [InlineData(4, 1.4f)] // an apron hangs on that hook
    [InlineData(2, 1.1f)] // on that hook hangs an open bag, which takes only what is let go over it
    public void A_coat_let_go_anywhere_on_the_rack_takes_the_nearest_free_hook(int takenHook, float unitsBelow)
    {
        const int FREE_HOOK = 3;
        Draggable coat = Toy("Coat rack/raincoat");
        List<Socket> hooks = Part<Transform>("Coat rack").GetComponentsBelow<Socket>().FindAll(socket => socket.Name == "Hook");

        Carry(coat, hooks[takenHook].Transform.PositionXY - new Vector2(0, unitsBelow));

        Assert.True(coat.IsChildOf(hooks[FREE_HOOK]));
    }

    [Fact]
    public void Mannequins_give_their_clothes_back_and_the_small_one_takes_all_but_trousers()
    {
        CharacterMannequin small = All<CharacterMannequin>().Single(mannequin => !mannequin.acceptOutfitPants);
        Draggable dress = Toy("Clothes rail/dress");
        Draggable coat = Toy("Coat rack/raincoat");

        Carry(dress, small.Transform.PositionXY);
        Assert.False(dress.IsChildOf(small));
        Carry(dress, 4300, 700);
        Carry(coat, small.Transform.PositionXY);
        Assert.True(coat.IsChildOf(small));

        LeaveAndComeBack();
        foreach (Draggable garment in new Draggable[] { Toy("Mannequin/dress"), Toy("Mannequin/raincoat") })
        {
            Carry(garment, 4100, 720);
            Assert.Null(garment.GetComponentAbove<CharacterMannequin>());
        }
    }

    [Fact]
    public void The_rail_brings_other_clothes_which_a_customer_wears_home()
    {
        Tap("Clothes rail/arrow-right");
        WaitSeconds(1);
        Carry(Toy("Clothes rail/skirt"), Toy("Mabel").Transform.PositionXY);

        Restart();

        Assert.Equal("Mabel", Toy("Mabel/skirt").GetComponent<Outfit>()!.character!.Name);
    }

    [Fact]
    public void The_cook_changes_on_the_floor_of_the_cubicle_and_not_in_the_air()
    {
        RemoveEverybody();
        Socket cubicle = Part<Socket>("Cubicle/Standing place");
        CharacterController cook = AddPerson(Cast.Cook, Board.Pixels(cubicle.Transform.X - Here.Place.LeftEnd));

        Carry(cook, cubicle);

        Assert.True(cook.IsChildOf(cubicle));
        Assert.Equal(cubicle.Transform.Y, cook.GetRequiredComponent<Draggable>().GetLowestPoint, 0.02f);
    }

    [Fact]
    public void A_coat_hangs_in_the_cubicle()
    {
        RemoveEverybody();
        Carry(Toy("raincoat"), Part<Socket>("Cubicle/Hook"));
        Assert.Equal("Hook", Toy("Cubicle/raincoat").Transform.Parent!.Name);
    }
}
