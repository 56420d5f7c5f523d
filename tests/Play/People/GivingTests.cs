using Content;
using Content.Animals;
using Content.Cooking;
using Content.Games;
using Content.Household;
using Content.Toys;
using Content.Water;
using Framework.Extensions;

namespace Play;

/// <summary>A child gives somebody a thing by letting go of it on them, wherever that is.</summary>
public class GivingTests : PeopleTest
{
    [Theory]
    [InlineData("Arcade", "Bram")] // stands
    [InlineData("Cafe", "Ines")] // sits
    [InlineData("Studio", "Anouk")] // behind a desk
    [InlineData("LivingRoom", "Pia")] // a baby
    public void What_is_let_go_on_somebodys_face_goes_into_their_free_hand(string place, string name)
    {
        Enter(place);
        Draggable ball = NewBall();

        LetGo(ball, Person(name).socketData.mouth!.Transform.PositionXY);

        Assert.Contains(ball, HeldBy(Person(name)));
    }

    [Fact]
    public void Whoever_sits_takes_a_baby_that_is_let_go_on_their_lap_by_its_head()
    {
        Enter("Club");
        CharacterController carlos = Person("Carlos");
        CharacterController baby = AddPerson(Cast.Bo, Board.Pixels(carlos.Transform.X - Here.Place.LeftEnd) - 250);
        float seat = carlos.GetRequiredComponent<SocketHandlerBase>().CurrentSocket!.Transform.Y;

        Draggable body = baby.GetRequiredComponent<Draggable>();
        Bounds box = body.draggableCollider.Bounds;
        LookAt(carlos.Transform.X);

        FingerDown(new Vector2(box.Center.X, box.Max.Y - 0.1f)).Rest(2).MoveTo(new Vector2(carlos.Transform.X, seat + 0.15f)).Rest(8).Up();
        WaitSeconds(1);

        Assert.Contains(body, HeldBy(carlos));
    }

    [Fact]
    public void Each_hand_takes_one_thing_and_the_next_falls_before_them()
    {
        CharacterController mum = AddPerson(Cast.Mum);
        for (int i = 1; i <= 3; i++)
        {
            Draggable ball = NewBall();
            LetGo(ball, ChestOf(mum));
            Assert.Equal((Math.Min(i, 2), i < 3), (HeldBy(mum).Count(), HeldBy(mum).Contains(ball)));
        }
    }

    [Fact]
    public void What_is_put_down_before_somebodys_feet_stays_there_also_out_of_their_hand()
    {
        CharacterController kofi = AddPerson(Cast.Kofi);
        PutOnFloor(kofi);
        Vector2 beforeTheFeet = new(kofi.Transform.X, kofi.GetRequiredComponent<Draggable>().GetLowestPoint + 0.05f);
        Draggable ball = NewBall();

        LetGo(ball, beforeTheFeet);
        Assert.Empty(HeldBy(kofi));

        LetGo(ball, ChestOf(kofi));
        Assert.Equal([ball], HeldBy(kofi));

        LetGo(ball, beforeTheFeet);
        Assert.Empty(HeldBy(kofi));
    }

    [Fact]
    public void What_is_put_on_the_desk_before_somebody_lies_there()
    {
        Enter("Studio");
        Draggable ball = NewBall();

        LetGo(ball, ChestOf(Person("Anouk")));

        Assert.Equal("Shelf", ball.Transform.Parent!.Name);
    }

    [Fact]
    public void Food_let_go_on_the_teddy_in_somebodys_hand_goes_into_the_other()
    {
        CharacterController kofi = AddPerson(Cast.Kofi);
        Draggable teddy = AddToy(() => CuddlyToys.TeddyBear.New(), 200);
        Draggable apple = AddToy(() => Foods.RedApple.New(), 300);
        LetGo(teddy, ChestOf(kofi));

        LetGo(apple, teddy.GetComponentBelow<Socket>()!.Transform.PositionXY);

        Assert.Equal([apple, teddy], HeldBy(kofi).OrderBy(held => held.Name));
    }

    [Theory]
    [InlineData("Arcade", "Bram")]
    [InlineData("Cafe", "Ines")]
    [InlineData("LivingRoom", "Pia")]
    public void Food_let_go_at_somebodys_mouth_is_eaten_up(string place, string name)
    {
        Enter(place);
        Draggable apple = AddToy(() => Foods.RedApple.New(), 200);

        LetGo(apple, Person(name).socketData.mouth!.Transform.PositionXY);

        Assert.DoesNotContain(apple, HeldBy(Person(name)));
        Assert.True(apple.IsRespawning);
    }

    [Theory]
    [InlineData(0, 3, 0)] // quickly, from below
    [InlineData(-0.2f, 8, 12)] // by its upper end
    public void Food_is_eaten_up_however_a_finger_brings_it_to_a_mouth(float above, int frames, int rest)
    {
        CharacterController mum = AddPerson(Cast.Mum);
        Draggable apple = AddToy(() => Foods.RedApple.New(), 200);
        Vector2 end = mum.socketData.mouth!.Transform.PositionXY + new Vector2(0, above) +
            apple.Transform.PositionXY - apple.draggableCollider.Bounds.Center.XY();

        Finger finger = Hold(apple, end - new Vector2(0, 1.2f));
        finger.MoveTo(finger.WorldPoint + new Vector2(0, 1.2f), frames).Rest(rest).Up();

        Assert.True(apple.IsRespawning);
    }

    [Fact]
    public void Food_on_the_shirt_or_that_would_not_grow_back_goes_into_a_hand()
    {
        CharacterController mum = AddPerson(Cast.Mum);
        Draggable apple = AddToy(() => Foods.RedApple.New(), 200);
        Draggable last = AddToy(() => Foods.RedApple.New(), 300);
        last.destroyForever = true;

        LetGo(apple, ChestOf(mum));
        LetGo(last, mum.socketData.mouth!.Transform.PositionXY);

        Assert.Equal(2, HeldBy(mum).Count());
    }

    [Fact]
    public void Of_food_that_would_not_grow_back_a_bite_is_taken()
    {
        CharacterController mum = AddPerson(Cast.Mum);
        Draggable last = AddToy(() => Foods.RedApple.New(), 200);
        last.destroyForever = true;

        Vector2 mouth = mum.socketData.mouth!.Transform.PositionXY;
        Vector2 aside = new(1.2f, 0);
        Finger finger = Hold(last, mouth + aside);
        finger.MoveTo(finger.WorldPoint - aside, frames: 3).Rest(4).Up();
        WaitSeconds(1);

        Assert.Equal((false, true), (last.GetRequiredComponent<FoodItem>().IsFull, HeldBy(mum).Contains(last)));
    }

    [Theory]
    [InlineData("Kitchen", "Mum")]
    [InlineData("LivingRoom", "Pia")] // a baby
    [InlineData("SeaBed", "Kailani")] // in a cupboard that holds things behind her
    public void A_drink_let_go_at_somebodys_mouth_is_drunk_up_and_the_glass_stays_in_their_hand(string place, string name)
    {
        Enter(place);
        Draggable glass = NewDrink();

        LetGo(glass, Person(name).socketData.mouth!.Transform.PositionXY);

        Assert.Equal((0, true), (glass.GetRequiredComponent<LiquidItem>().Percent, HeldBy(Person(name)).Contains(glass)));
    }

    [Theory, InlineData("Bedroom", "Uncle"), InlineData("Salon", "Odette")]
    public void What_is_let_go_on_a_sleepers_face_comes_to_lie_beside_it(string place, string name)
    {
        Enter(place);
        Draggable ball = NewBall();
        Vector2 mouth = Person(name).socketData.mouth!.Transform.PositionXY;

        LetGo(ball, mouth);

        Assert.False(ball.draggableCollider.Contains(mouth));
    }

    [Fact]
    public void Clothes_that_a_baby_in_a_wardrobe_cannot_wear_come_to_lie_beside_its_face()
    {
        Enter(FairyHouse.Definition);
        Tap("Petal wardrobe/wardrobe-closed");
        CharacterController baby = AddPerson(Cast.Otto, 1200);
        Carry(baby.GetRequiredComponent<Draggable>(), Part<Socket>("Petal wardrobe/Open/Seat"));
        Draggable pullover = AddToy(Clothes.Pullover.Make, 1400);

        LetGo(pullover, EyesOf(baby));

        Assert.True(baby.IsInSocket);
        Assert.False(pullover.draggableCollider.Contains(EyesOf(baby)));
    }

    [Fact]
    public void An_apple_let_go_above_the_tray_of_a_high_chair_lands_there_and_not_on_the_floor()
    {
        Enter(Cafe.Definition);
        PlacementCollider tray = Part<PlacementCollider>("High chair/Shelf");
        foreach (float x in new float[] { -0.4f, -0.2f, 0, 0.2f, 0.4f })
        {
            Draggable apple = AddToy(() => Foods.RedApple.New(), 3500);
            LetGo(apple, new Vector2(tray.Transform.X + x, tray.Transform.Y + 0.6f));
            WaitSeconds(1);
            Assert.True(apple.GetLowestPoint > tray.Transform.Y - 0.1f, $"Let go at {x}, it fell down.");
            Object.DestroyNow(apple.GameObject);
        }
    }

    [Fact]
    public void A_drink_let_go_on_somebodys_shirt_is_only_held()
    {
        CharacterController mum = AddPerson(Cast.Mum);
        Draggable glass = NewDrink();
        float served = glass.GetRequiredComponent<LiquidItem>().Percent;

        LetGo(glass, ChestOf(mum) - new Vector2(0, 0.3f));

        Assert.Equal((served, true), (glass.GetRequiredComponent<LiquidItem>().Percent, HeldBy(mum).Contains(glass)));
    }

    [Fact]
    public void A_dish_let_go_at_somebodys_mouth_is_eaten_off_its_plate()
    {
        CharacterController mum = AddPerson(Cast.Mum);
        Draggable plate = AddToy(() => Dishes.Soup.New(), 200);
        Draggable soup = plate.GetComponentsBelow<Draggable>().Single(dish => dish != plate);

        LetGo(plate, mum.socketData.mouth!.Transform.PositionXY);

        Assert.Equal((true, true), (soup.IsRespawning, HeldBy(mum).Contains(plate)));
    }

    [Fact]
    public void What_is_let_go_over_the_basket_beside_somebody_lies_in_it()
    {
        CharacterController mum = AddPerson(Cast.Mum);
        Draggable basket = AddToy(() => Baskets.Wicker.New(), FREE_FLOOR_X + 60);
        Draggable ball = NewBall();

        LetGo(ball, basket.GetComponentBelow<Socket>()!.zone!.zoneCollider.Bounds.Center.XY());

        Assert.Empty(HeldBy(mum));
        Assert.True(ball.IsChildOf(basket));
    }

    [Theory]
    [InlineData(-40)]
    [InlineData(40)]
    public void A_cap_let_go_on_an_animal_beside_somebody_is_put_on_it(float aside)
    {
        CharacterController kofi = AddPerson(Cast.Kofi);
        Draggable penguin = AddToy(() => CuddlyToys.Penguin.New(), FREE_FLOOR_X + aside);
        Draggable cap = AddToy(Clothes.Cap.Make, 200);

        LetGo(cap, penguin.draggableCollider.Bounds.Center.XY());

        Assert.Empty(HeldBy(kofi));
        Assert.True(cap.IsChildOf(penguin));
    }

    [Fact]
    public void Beside_somebody_it_goes_into_the_hand_that_they_do_not_hide()
    {
        CharacterController mum = AddPerson(Cast.Mum);
        CharacterController neighbour = AddPerson(Cast.Dad, FREE_FLOOR_X + 110);
        Draggable ball = NewBall();

        LetGo(ball, ChestOf(mum) + new Vector2(0.05f, 0));

        Assert.Equal([ball], HeldBy(mum));
        Assert.True(ball.Transform.X < mum.Transform.X);
        Assert.Empty(HeldBy(neighbour));
    }

    [Fact]
    public void What_is_thrown_up_before_somebody_flies()
    {
        CharacterController mum = AddPerson(Cast.Mum);
        Draggable ball = NewBall();

        Hold(ball, new Vector2(mum.Transform.X, mum.GetRequiredComponent<Draggable>().GetLowestPoint))
            .MoveTo(mum.socketData.mouth!.Transform.PositionXY, frames: 3).Up();
        float height = ball.Transform.Y;
        WaitSeconds(0.1f);

        Assert.Empty(HeldBy(mum));
        Assert.True(ball.Transform.Y > height);
    }

    [Fact]
    public void What_is_moved_along_the_table_before_somebody_stays_on_it()
    {
        Enter("Cafe");
        Draggable smoothie = Toy("Smoothie");

        Carry(smoothie, smoothie.Transform.PositionXY + new Vector2(0.4f, 0.05f));

        Assert.Equal("Shelf", smoothie.Transform.Parent!.Name);
    }

    [Fact]
    public void Each_arm_gets_the_band_that_is_let_go_on_it()
    {
        CharacterController kofi = AddPerson(Cast.Kofi);
        Socket left = kofi.socketData.gloveLeft!;
        Socket right = kofi.socketData.gloveRight!;
        Draggable first = NewArmBand();
        LetGo(first, left.Transform.PositionXY);
        Draggable second = NewArmBand();
        LetGo(second, right.Transform.PositionXY);

        Assert.Equal((left.Transform, right.Transform), (first.Transform.Parent, second.Transform.Parent));
    }

    [Fact]
    public void A_bird_let_go_on_top_of_somebodys_hair_sits_there()
    {
        CharacterController mum = AddPerson(Cast.Mum);
        Draggable bird = AddToy(() => Pets.NewPet(Species.Bird), 200);

        LetGo(bird, mum.socketData.hat!.Transform.PositionXY + new Vector2(0, 0.8f));

        Assert.True(mum.socketData.hat!.IsHoldingMe(bird.GameObject));
    }

    [Fact]
    public void What_no_hand_takes_is_put_on_wherever_on_somebody_it_is_let_go()
    {
        CharacterController kofi = AddPerson(Cast.Kofi);
        Draggable band = NewArmBand();

        LetGo(band, kofi.socketData.mouth!.Transform.PositionXY);

        Assert.True(band.IsChildOf(kofi));
    }

    [Theory, InlineData("seal"), InlineData("squid")]
    public void A_starfish_let_go_on_a_toy_animal_sits_on_its_head_and_is_no_tiny_clip(string animal)
    {
        Draggable toy = AddToy(() => (animal == "seal" ? CuddlyToys.Seal : CuddlyToys.Squid).New(), 3300);
        Draggable starfish = AddToy(() => SeaFinds.CoralStarfish.New(), 3600);

        LetGo(starfish, toy.draggableCollider.Bounds.Center.XY());

        Assert.True(starfish.IsChildOf(toy));
        Assert.True(starfish.draggableCollider.Bounds.Size.X > toy.draggableCollider.Bounds.Size.X / 3);
    }

    [Fact]
    public void A_garment_is_put_on_also_if_it_is_let_go_on_somebodys_hair()
    {
        CharacterController kofi = AddPerson(Cast.Kofi);
        Draggable shorts = AddToy(Clothes.Shorts.Make, 200);

        LetGo(shorts, kofi.socketData.hat!.Transform.PositionXY + new Vector2(0, 0.3f));

        Assert.Contains("shorts", ClothesOf(kofi));
    }

    [Fact]
    public void A_shut_book_is_open_once_somebody_has_it()
    {
        CharacterController mum = AddPerson(Cast.Mum);
        Draggable book = AddToy(() => Reading.ClosedBook.New(), 200);

        LetGo(book, ChestOf(mum));

        Assert.Contains(book, HeldBy(mum));
        Assert.Contains("common/red-book-open", PicturesShownBy(book));
    }

    private static Vector2 ChestOf(CharacterController person) => person.Torso!.Bounds.Center.XY() + new Vector2(0, 0.2f);

    private static IEnumerable<Draggable> HeldBy(CharacterController person) =>
        (new Socket[] { person.socketData.handLeft!, person.socketData.handRight! })
            .SelectMany(hand => hand.Elements).Select(held => held.GetRequiredComponent<Draggable>());

    private Draggable NewBall() => AddToy(() => Balls.SoccerBall.New(), 200);

    private Draggable NewDrink() => AddToy(() => Glassware.Glass.New().Holds(Drinks.Milk), 200);

    private Draggable NewArmBand() => AddToy(() => Content.Toy.FromPicture(Pictures.Pool.ArmBand, Stuff.Plastic).WornRoundAnArm(width: 34), 200);

    /// <summary>With its middle at that point.</summary>
    private void LetGo(Draggable ball, Vector2 at) =>
        Carry(ball, at + ball.Transform.PositionXY - ball.draggableCollider.Bounds.Center.XY());
}
