using Content;
using Content.Cooking;
using Framework.Extensions;

namespace Play;

public class GlasswareTests() : PropTest(Bench)
{
    private static void Bench(Stage room)
    {
        Surface table = room.Stand("Table", 683, 640).Shelf(-600, 600, -100);
        table.Jug(-380).Holds(Drinks.BerryJuice);
        table.Glass(-200).Holds(Drinks.Milk, level: 0.5f);
        table.Glass(-120);
        table.Cup(Pictures.Kitchen.CupGreen, -500);
        table.Mug(0).Holds(Drinks.Cocoa);
        table.Bottle(120).Holds(Drinks.AppleJuice).NeverRunsOut();
        table.MilkCarton(240).Holds(Drinks.Milk).NeverRunsOut();
        table.Toy(Icons.Teapot, Stuff.China, 350, high: 56).Holds(Drinks.Tea);
        table.Cup(Pictures.Kitchen.CupBlue, 430).Holds(Drinks.Tea);
        room.Person(Cast.Mum, 1220, 740);
    }

    private static LiquidItem In(string vessel) => Toy(vessel).GameObject.GetRequiredComponent<LiquidItem>();

    [Fact]
    public void A_jug_pours_into_a_glass_of_milk_and_they_mix()
    {
        LiquidItem jug = In("Jug"), glass = In("Glass cup");
        float before = glass.Percent;
        Finger finger = Hold(Toy("Jug"), glass.Transform.PositionXY + new Vector2(0, 0.8f)).Rest(45);

        Assert.True(glass.Percent > before && jug.Percent < 1);
        finger.Up();
    }
}
