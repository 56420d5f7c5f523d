using Framework.Actions;
using Framework.Extensions;
using Block = Framework.Actions.RawConditions.Block;

namespace Core.Tests;

/// <summary>Conditions with which content asks for the state of things and people. <see cref="When"/> lists all of them.</summary>
public class ConditionsAboutThingsTests : EnvironmentTest
{
    [Fact]
    public void A_peach_is_still_peach_at_night()
    {
        SpriteRenderer peach = Build(() => AddLitSprite());
        AssertHolds(When.IsDaytime.Yes & When.AmbientValue.Is(1), peach);

        SwapDayAndNight();

        Assert.NotEqual(Peach, peach.Color); // the night makes it darker, but conditions ask for the colour by daylight
        AssertHolds(When.RendererColor.Is(Peach) & When.IsDaytime.No & When.AmbientValue.Below(0.1f), peach);
    }

    [Fact]
    public void Food_liquids_plants_and_particles_are_asked_for_their_state()
    {
        // One object is all of these at once. It is inactive, so that none of its components starts.
        var lunch = new GameObject("Lunch") { IsActiveSelf = false };

        SpriteRenderer ketchup = lunch.AddComponent<SpriteRenderer>();
        FoodItem food = lunch.AddComponent<FoodItem>();
        food.isCooked = true;
        food.condiments = [new() { spriteRenderer = ketchup }];
        ketchup.IsEnabled = false; // there is none on the food yet

        LiquidItem soup = lunch.AddComponent<LiquidItem>();
        soup.maxVolume = 1;
        soup.amount = 0.9999999f; // full but for rounding

        SeedPlant plant = lunch.AddComponent<SeedPlant>();
        plant.grown = true;

        ParticleSystem steam = lunch.AddComponent<ParticleSystem>();
        steam.Main.StartColor = (Color.Red, Color.Blue);

        AssertHolds(When.FoodCooked.Yes & When.FoodBurned.No & When.FoodHasCondiments.Yes & When.FoodCondimented.No, food);
        AssertHolds(When.LiquidFull.Yes & When.LiquidEmpty.No & When.LiquidPercent.Above(0.5f), soup);
        AssertHolds(When.IsPlant.Yes & When.PlantGrown.Yes & When.PlantGrowing.No, plant);
        AssertHolds(When.ParticlesColor.Is(Color.Red), steam); // the first of the two colours counts
    }

    [Fact]
    public void A_person_is_asked_how_they_sit_and_what_they_hold()
    {
        CharacterController person = new GameObject("Person") { IsActiveSelf = false }.AddComponent<CharacterController>();
        person.state = CharacterState.Sitting;
        person.handLeftFull = true;
        AssertHolds(When.IsCharacter.Yes & When.IsMannequin.No & When.CharSitting.Yes & When.CharSleeping.No, person);

        // Some content asks by such a module instead.
        var filter = new ConditionModule
        {
            character = new() { checkBodyState = true, bodyState = [CharacterState.Sitting], checkLeftHand = true },
        };
        Assert.False(filter.Check(person)); // the module wants an empty left hand, unless it is told otherwise
        filter.character.leftHandFUll = true;
        Assert.True(filter.Check(person));
        Assert.False(filter.Check(new GameObject("Stone").Transform));
    }

    // A block whose conditions must all hold has one module. Each condition is checked by itself, so that a failure names it.
    private static void AssertHolds(Block block, Component target) =>
        Assert.All(block.modules![0].conditions!, line => Assert.True(RawConditions.Check(null, target.GameObject, line), line));
}
