using Content;
using Framework.Custom;
using Framework.Extensions;
using Framework.UI;

namespace Play;

public class StableTests() : PlaceTest(Stable.Definition)
{
    private static bool IsDoorOpen => IsShown("Stable door/door-4");

    private static bool IsWishing => IsShown("Pony's stall/Bubble");

    /// <summary>-1 while the horse stands in the wash, which mirrors the foam that flies from it; 1 elsewhere.</summary>
    private static float FoamDirection =>
        Toy("White horse").GetComponentBelow<ParticleSystem>(includeInactive: true)!.Transform.LocalScale.X;

    /// <summary>The colours of the unicorn, from its tail to its horn, which is the way that new colours run over it.</summary>
    private static Color[] UnicornColors =>
    [
        .. (new string[] { "horse-tail", "horse-body", "horse-mane", "horse-head", "horse-forelock", "horse-horn" })
            .Select(part => Part<SpriteRenderer>($"Unicorn/{part}").GetUnlitColor()),
    ];

    [Fact]
    public void The_door_opens_for_whoever_comes_and_shuts_behind_them()
    {
        Assert.False(IsDoorOpen);
        Finger finger = Hold(Toy("Hamish"), Here.Place.Point(640, 600));
        WaitSeconds(1);
        Assert.True(IsDoorOpen);

        Vector2 near = finger.WorldPoint;
        Vector2 away = near + new Vector2(3, 0);
        finger.MoveTo(away).Rest(frames: 4).MoveTo(near); // back before the door has had time to shut
        WaitSeconds(1.5f);
        Assert.True(IsDoorOpen);

        finger.MoveTo(away).Up();
        WaitSeconds(1.5f);
        Assert.False(IsDoorOpen);

        OpenPeopleStrip("Female Adult");
        WaitSeconds(3);
        Vector2 guest = Scenes.FindComponents<MenuCharacterElement>()
            .First(picture => picture.character.GameObject.Scene != Person("Hamish").GameObject.Scene).Transform.PositionXY;
        FingerDown(guest).MoveTo(guest + Vector2.UnitY).MoveTo(Here.Place.Point(470, 600), frames: 5);
        AssertStaysIn(Stable.Definition, seconds: 3);
        Assert.True(IsDoorOpen);
    }

    [Fact]
    public void Each_press_runs_the_next_colours_over_the_unicorn_and_it_keeps_them()
    {
        Color[] first = UnicornColors;
        Finger finger = Press(Part<Clickable>("Paint post/paint-button"));
        WaitSeconds(0.3f);
        Assert.NotEqual(first[0], UnicornColors[0]); // the tail has changed,
        Assert.Equal(first[^1], UnicornColors[^1]); // the horn has not yet
        finger.Up();
        WaitSeconds(2);
        Color[] second = UnicornColors;
        Assert.All(first.Zip(second), pair => Assert.NotEqual(pair.First, pair.Second));

        Restart();
        WaitSeconds(2);
        Assert.Equal(second, UnicornColors);

        Tap("Paint post/paint-button");
        LeaveAndComeBack(); // while the colours change
        Color[] third = UnicornColors;
        Assert.All(second.Zip(third), pair => Assert.NotEqual(pair.First, pair.Second));

        for (int press = 3; press <= 6; press++) // there are six sets of colours
        {
            Tap("Paint post/paint-button");
            WaitSeconds(2);
        }
        Assert.Equal(first, UnicornColors);
    }

    [Fact]
    public void The_pony_wishes_for_a_carrot_while_a_finger_carries_one()
    {
        Finger finger = Hold(Toy("carrot"), Here.Place.Point(700, 500));
        Assert.True(IsWishing);
        finger.Up();
        WaitSeconds(1);
        Assert.False(IsWishing);

        finger = Hold(Toy("Hamish"), Here.Place.Point(700, 500));
        Assert.False(IsWishing);
        finger.Up();

        Hold(Toy("carrot"), Here.Place.Point(700, 500));
        LeaveAndComeBack();
        Assert.False(IsWishing);
    }

    [Fact]
    public void Shampoo_makes_a_horse_foamy_until_it_is_rinsed()
    {
        const string FOAM = "White horse/wash-foam";

        Assert.Equal(-1, FoamDirection);
        Hold(Toy("shampoo"), Toy("White horse").Transform.PositionXY + new Vector2(-0.3f, 1.2f)).MoveTo(Here.Place.Point(1400, 700)).Up();
        WaitSeconds(1);
        Assert.True(IsShown(FOAM));
        Restart();
        Assert.True(IsShown(FOAM));
        Assert.Equal(-1, FoamDirection);

        Tap("Horse wash/Heads");
        WaitSeconds(1);
        Assert.False(IsShown(FOAM));

        Carry(Toy("White horse"), 1820, 720);
        Assert.Equal(1, FoamDirection);
    }

    [Fact]
    public void Soap_leaves_a_horse_foamy_as_well()
    {
        Hold(Toy("soap"), Toy("White horse").Transform.PositionXY + new Vector2(-0.3f, 1.2f)).MoveTo(Here.Place.Point(1400, 700)).Up();
        WaitSeconds(1);
        Assert.True(IsShown("White horse/wash-foam"));
    }

    [Fact]
    public void What_is_carried_in_lies_side_by_side_on_the_shelf_but_people_stand_on_the_floor_fully_dressed()
    {
        // New names, as the other place may have things of the same kinds.
        Toy("ear-of-corn").Name = "Luggage";
        Toy("green-apple").Name = "Snack";
        foreach ((string name, bool isOnShelf) in new (string, bool)[] { ("Luggage", true), ("Snack", true), ("Tarquin", false) })
        {
            int belongings = CountBelongings(name);
            Carry(Toy(name), Fairground.Definition);
            Carry(Toy(name), Stable.Definition);
            Assert.Equal(isOnShelf, Toy(name).Transform.Parent!.Name == "Shelf");
            Assert.Equal(belongings, CountBelongings(name));
        }
        Assert.InRange(MathF.Abs(Toy("Luggage").Transform.X - Toy("Snack").Transform.X), 0.6f, 2.4f);

        static int CountBelongings(string name) => Toy(name).GetComponentsBelow<Draggable>().Count;
    }

    [Fact]
    public void The_tree_sheds_leaves_wherever_it_is_touched()
    {
        foreach (Vector2 spot in new Vector2[] { Here.Place.Point(3060, 240), Here.Place.Point(3160, 330) })
        {
            LookAt(spot);
            Finger finger = FingerDown(spot);
            Tick(2);
            ParticleSystem leaves = Part<CorvelleThreeTreeParticle>("Shedding tree").GetComponentBelow<ParticleSystem>()!;
            Assert.Equal(spot, leaves.Transform.PositionXY);
            Assert.True(leaves.ParticleCount > 0);
            finger.Up();
            WaitSeconds(0.3f);
        }
    }

    [Fact]
    public void It_rains_in_the_garden_and_not_in_the_stable()
    {
        Sky.ChangeWeather((int)WeatherState.rain);
        WaitSeconds(1);
        Assert.All(
            Sky.weatherController!.rainParticles.Where(strip => strip.IsActiveAndEnabled),
            strip => Assert.True(strip.Transform.X > Board.Units(Stable.GARDEN_LEFT_X)));
        Assert.Contains(Sky.weatherController.rainParticles, strip => strip.GetComponent<ParticleSystem>()!.ParticleCount > 0);
    }

    [Fact]
    public void Whoever_is_carried_in_has_the_light_of_the_stable_until_they_are_carried_out()
    {
        Sky.ChangeWeather((int)WeatherState.rain); // by day, when no lamp asks for light all the time
        WaitSeconds(2);
        Assert.NotEqual(LightOn("Rose arch"), LightOn("Saddle rack"));
        Carry(Toy("Rosalie"), 1400, 740);
        Assert.Equal(LightOn("Saddle rack"), LightOn("Rosalie"));
        LeaveAndComeBack();
        Assert.Equal(LightOn("Saddle rack"), LightOn("Rosalie"));
        Carry(Toy("Rosalie"), 2420, 740);
        Assert.Equal(LightOn("Rose arch"), LightOn("Rosalie"));

        static Color LightOn(string name) => Part<Transform>(name).GetComponentBelow<FlatLightReceiver>()!.lastLight;
    }

    [Fact]
    public void A_saddle_has_a_preview_only_on_its_stand()
    {
        Carry(Toy("saddle-rose"), Here.Place.Point(500, 720));
        Assert.Null(Toy("saddle-rose").GetComponent<DraggablePreview>());
        Carry(Toy("saddle-rose"), Part<Socket>("Saddle stand/Saddle's place"));
        Assert.NotNull(Toy("saddle-rose").GetComponent<DraggablePreview>());
        Carry(Toy("saddle-rose"), Here.Place.Point(500, 720));
        Assert.Null(Toy("saddle-rose").GetComponent<DraggablePreview>());
    }
}
