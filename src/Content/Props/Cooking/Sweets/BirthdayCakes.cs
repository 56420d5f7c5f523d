using Content.Lights;
using static Content.Pictures.Cooking;

namespace Content.Cooking;

/// <summary>A cake with three candles: a tap blows them out, and the next lights them. Nobody bites into a flame.</summary>
public static class BirthdayCakes
{
    public static readonly ToyKind Cake = new(Pictures.Cooking.BirthdayCake, Stuff.Food) { Powers = Burns };

    private static readonly Bitten _bitten = Bitten.FromAbove(Pictures.Cooking.BirthdayCake);

    private static void Burns(Toy cake)
    {
        cake.Tasty();
        Piece flames = cake.Look.Thing("Flames").Glowing().Unmeasured();
        Piece onCandles = flames.Put(BirthdayCakeFlames);
        Switch burning = cake.Root.Switch(isOn: true).Shows(flames);
        cake.Tapped.Flips(burning);
        burning.Kindled(0, -80, 120, 80).TurnsOn(burning);
        cake.When(cake.Root.Own<ActionSpriteAnimator>().animationExecute).TurnsOff(burning).Hides(onCandles); // bitten or cut
        cake.When(cake.Events.respawned).Shows(onCandles);
        burning.TurnedOn.Sounds(Sounds.House.Ignite).Wobbles(flames);
        burning.TurnedOff.Sounds(Sounds.House.BlowOut).Puffs(Puff.Steam, 0, -60);
    }
}
