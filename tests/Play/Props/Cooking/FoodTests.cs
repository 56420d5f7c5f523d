using Content;
using Content.Cooking;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Tests of food. Whoever has food held to their mouth eats it in bites, and each bite shows in its picture. After the last bite the food
/// is gone, and most food grows back whole after a while.
/// </summary>
public class FoodTests() : PropTest(FurnishRoom)
{
    private const float BITE_SECONDS = 0.5f; // from one bite to the next
    private const float MEAL_SECONDS = 4 * BITE_SECONDS; // for three bites, and a moment in which the rest is seen before it vanishes
    private const float COOKING_SECONDS = 4; // until raw food is done, and again until it is burnt

    private static void FurnishRoom(Stage room)
    {
        room.AddPerson(Cast.Zuri, 300, 660);
        room.AddPerson(Cast.Ollie, 500, 660);
        room.AddFood(Icons.Doughnut, 640, 720, height: 60);
        room.AddToy(Meats.Steak, 760, 720);
        room.AddToy(Content.Toy.NewFood(Icons.Cookie, height: 60).Named("Made cookie").NeverComesBack(), 860, 720);
        room.AddToy(Dishes.Soup, 980, 720);
        room.AddToy(Foods.Jar, 60, 740);
        room.AddToy(Sauces.NewKetchup(), 1080, 720);
        room.AddToy(Crockery.NewTray(), 1200, 740);
    }

    [Fact]
    public void It_is_eaten_in_bites_and_grows_back_whole()
    {
        Draggable doughnut = Toy("doughnut");
        CharacterFace face = Part<CharacterFace>("Zuri/Face");
        Sprite? mood = face.visualData.mouthInner!.Sprite;
        Finger finger = Hold(doughnut, MouthOf("Zuri"));
        Assert.NotEqual(mood, face.visualData.mouthInner.Sprite);
        WaitSeconds(BITE_SECONDS / 2);
        AssertNear(MouthOf("Zuri"), doughnut.GetComponentBelow<SpriteRenderer>()!.Bounds.Center.XY(), within: 0.05f);
        Assert.Equal("doughnut-bitten-1", PictureNameOf(doughnut));

        // Away from her mouth, the doughnut stays as it is, and she looks as before.
        finger.MoveTo(Board.Point(400, 300)).Rest(frames: 40);
        Assert.Equal("doughnut-bitten-1", PictureNameOf(doughnut));
        Assert.Equal(mood, face.visualData.mouthInner.Sprite);

        // She eats the rest.
        finger.MoveTo(MouthOf("Zuri")).Rest(frames: 8);
        WaitUntil(() => !doughnut.GameObject.IsActiveSelf, maxSeconds: MEAL_SECONDS);
        finger.Up();
        WaitUntil(() => doughnut.GameObject.IsActiveSelf);
        Assert.Equal("doughnut", PictureNameOf(doughnut));
    }

    [Fact]
    public void Lying_before_a_mouth_it_is_eaten_only_once_a_finger_has_moved_it()
    {
        Draggable doughnut = Toy("doughnut");
        doughnut.Transform.PositionXY = MouthOf("Zuri");
        Finger finger = Press(doughnut).Rest(frames: 40);
        Assert.Equal("doughnut", PictureNameOf(doughnut));

        finger.MoveTo(finger.WorldPoint + new Vector2(0.05f, 0)).Rest(frames: 8);
        Assert.Equal("doughnut-bitten-1", PictureNameOf(doughnut));
    }

    // Food needs pictures of how it looks with bites taken out. There are none of a guitar.
    [Fact]
    public void None_is_made_that_would_be_gone_in_one_bite() =>
        Assert.Throws<InvalidOperationException>(() => Content.Toy.NewFood(Icons.Guitar));

    [Fact]
    public void A_jar_that_nobody_can_look_into_is_never_empty()
    {
        int spoonfuls = 0;
        Toy("jar").GetRequiredComponent<FoodItem>().OnConsuming += () => spoonfuls++;
        Hold(Toy("jar"), MouthOf("Zuri"));
        WaitSeconds(6 * BITE_SECONDS);
        Assert.InRange(spoonfuls, 5, 7); // more than there are bites in other food
        Assert.True(Toy("jar").GameObject.IsActiveSelf);
    }

    [Fact]
    public void A_second_mouth_eats_on_when_the_first_is_left()
    {
        Draggable doughnut = Toy("doughnut");
        Carry(Person("Ollie").GetRequiredComponent<Draggable>(), 355, 660); // close beside Zuri
        List<string> eaters = [];
        doughnut.GetRequiredComponent<FoodItem>().OnSendConsumingTarget +=
            mouth => eaters.Add(mouth.GetComponentAbove<CharacterController>()!.Name);

        Finger finger = Hold(doughnut, (MouthOf("Zuri") + MouthOf("Ollie")) / 2);
        finger.MoveTo(MouthOf("Ollie") + new Vector2(0.3f, 0)).Rest(frames: 20);

        Assert.Equal(["Ollie", "Zuri"], eaters.Order()); // whoever was first
        Assert.NotEqual("doughnut", PictureNameOf(doughnut));
    }

    [Fact]
    public void Nobody_eats_on_whose_mouth_is_gone()
    {
        Finger finger = Hold(Toy("doughnut"), MouthOf("Zuri"));
        WaitSeconds(BITE_SECONDS / 2);
        Person("Zuri").DisableMouthSocket();
        WaitSeconds(MEAL_SECONDS);
        Assert.Equal("doughnut-bitten-1", PictureNameOf(Toy("doughnut")));

        finger.MoveTo(MouthOf("Ollie"));
        WaitSeconds(1.5f * BITE_SECONDS);
        Assert.Equal("doughnut-bitten-2", PictureNameOf(Toy("doughnut")));
    }

    [Fact]
    public void What_a_machine_made_is_gone_for_good()
    {
        Finger finger = Hold(Toy("Made cookie"), MouthOf("Zuri"));
        WaitSeconds(MEAL_SECONDS + BITE_SECONDS);
        finger.Up();
        WaitSeconds(20);

        Assert.DoesNotContain(All<Draggable>(includeInactive: true), toy => toy.Name == "Made cookie");
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_core_is_not_left_behind_by_a_child_that_goes(bool restarts)
    {
        Hold(Toy("doughnut"), MouthOf("Zuri"));
        WaitUntil(() => PictureNameOf(Toy("doughnut")) == "doughnut-bitten-3"); // the last bite is taken, and the rest is about to vanish
        if (restarts) Restart();
        else LeaveAndComeBack();

        // The doughnut is whole, and can be eaten again.
        Assert.Single(All<Draggable>(includeInactive: true), toy => toy.Name == "doughnut");
        WaitUntil(() => Toy("doughnut").GameObject.IsActiveSelf);
        WaitSeconds(1);
        Assert.Equal("doughnut", PictureNameOf(Toy("doughnut")));
        Hold(Toy("doughnut"), MouthOf("Zuri"));
        WaitSeconds(BITE_SECONDS);
        Assert.Equal("doughnut-bitten-1", PictureNameOf(Toy("doughnut")));
    }

    [Fact]
    public void A_steak_is_done_after_a_while_and_burns_after_another()
    {
        // The steak leaves the heat a second too early, and stays raw but a little brown.
        FoodItem steak = Part<FoodItem>("steak-raw");
        steak.StartCooking();
        WaitSeconds(COOKING_SECONDS - 1);
        steak.StopCooking();
        SpriteRenderer picture = steak.GetComponentBelow<SpriteRenderer>()!;
        Color halfBrown = picture.GetUnlitColor();
        WaitSeconds(COOKING_SECONDS);
        Assert.Equal("steak-raw", PictureNameOf(steak));
        Assert.False(steak.isCooked);
        Assert.Equal(halfBrown, picture.GetUnlitColor());

        // It is cooked until it is done, and doesn't burn after a return, as nothing heats it.
        steak.StartCooking();
        WaitSeconds(COOKING_SECONDS + 0.1f);
        Assert.Equal("steak-1", PictureNameOf(steak));
        Assert.True(steak.isCooked);
        Assert.False(steak.isBurned);
        LeaveAndComeBack();
        WaitSeconds(COOKING_SECONDS);
        steak = Part<FoodItem>("steak-raw");
        Assert.Equal("steak-1", PictureNameOf(steak));
        Assert.False(steak.isBurned);

        // It is cooked on until it burns, and can still be eaten.
        steak.StartCooking();
        WaitSeconds(COOKING_SECONDS + 0.1f);
        Assert.Equal("steak-burnt", PictureNameOf(steak));
        Assert.True(steak.isBurned);
        steak.Consume(auto: true);
        Tick();
        Assert.Equal("steak-burnt-bitten-1", PictureNameOf(steak));

        // When it is used up, a raw steak comes back.
        steak.DestroyDraggable();
        WaitUntil(() => steak.GameObject.IsActiveSelf);
        WaitSeconds(1);
        Assert.Equal("steak-raw", PictureNameOf(steak));
        Assert.False(steak.isCooked);
        Assert.False(steak.isBurned);
    }

    [Fact]
    public void Soup_is_eaten_from_its_plate_which_stays()
    {
        Draggable soup = Toy("Soup");
        Draggable plate = Toy("Soup plate");

        // The finger takes hold of the soup, and with it of the plate, whose pivot it brings to the mouth.
        Bounds soupArea = soup.GetCollider()!.Bounds;
        var topOfSoup = new Vector2(soupArea.Center.X, soupArea.Max.Y - 0.1f);
        Vector2 wayToMouth = MouthOf("Zuri") - plate.Transform.PositionXY;
        Finger finger = FingerDown(topOfSoup).MoveTo(topOfSoup + wayToMouth).Rest(frames: 8);
        WaitUntil(() => !soup.GameObject.IsActiveSelf, maxSeconds: MEAL_SECONDS + BITE_SECONDS);
        finger.Up();
        Assert.True(plate.GameObject.IsActiveSelf);

        WaitUntil(() => soup.GameObject.IsActiveSelf);
        WaitSeconds(1);
        Assert.Equal(plate.Transform.Path, soup.GetComponentAbove<Socket>()!.GetComponentAbove<Draggable>()!.Transform.Path);
        Assert.False(soup.IsEnabled);
    }

    [Fact]
    public void What_lies_on_a_tray_is_eaten_from_it()
    {
        Carry(Toy("doughnut"), Part<Socket>("Tray/Inside"));
        Hold(Toy("Tray"), MouthOf("Zuri"));
        WaitSeconds(BITE_SECONDS);

        Assert.Equal("doughnut-bitten-1", PictureNameOf(Toy("doughnut")));
    }

    [Fact]
    public void Ketchup_shows_on_a_steak_until_that_is_eaten()
    {
        Draggable steak = Toy("steak-raw");
        Vector2 aboveSteak = steak.Transform.PositionXY + new Vector2(0, 0.6f);
        Hold(Toy("sauce-ketchup"), aboveSteak).Rest(frames: 20).Up();
        Assert.True(Ketchup().IsEnabled);
        LeaveAndComeBack();
        Assert.True(Ketchup().IsEnabled);

        Finger finger = Hold(Toy("steak-raw"), MouthOf("Zuri"));
        WaitSeconds(MEAL_SECONDS + BITE_SECONDS);
        finger.Up();
        WaitUntil(() => Toy("steak-raw").GameObject.IsActiveSelf);
        WaitSeconds(1);
        Assert.False(Ketchup().IsEnabled);

        static SpriteRenderer Ketchup() => Part<SpriteRenderer>("steak-raw/on-ketchup");
    }

    private static Vector2 MouthOf(string name) => Person(name).socketData.mouth!.Transform.PositionXY;

    private static string PictureNameOf(Component food) => food.GetComponentBelow<SpriteRenderer>(includeInactive: true)!.Sprite!.Name;
}
