using Content.Lights;
using static Content.Pictures.Cooking;

namespace Content.Cooking;

/// <summary>A cake with three candles. A tap blows them out, and another tap lights them. The first bite or slice takes them off.</summary>
public static class BirthdayCakes
{
    public static readonly ToyKind Cake = new(Pictures.Cooking.BirthdayCake, Stuff.Food) { SetUp = AddCandles };

    private static void AddCandles(Toy cake)
    {
        cake.BecomesFood();
        Piece flames = cake.Look.AddGroup("Flames").Glowing().IgnoredByFingers();
        Piece onCandles = flames.Put(BirthdayCakeFlames);
        Switch burning = cake.Root.AddSwitch(isOn: true).Shows(flames);
        cake.Tapped.Flips(burning);
        burning.Kindled(0, -80, width: 120, height: 80).TurnsOn(burning); // by a match that is held there

        // Taps still sound after that, but a cake that was bitten or cut has no candles on which a flame could be seen.
        Moment bittenOrCut = cake.When(cake.Root.GetOrAdd<ActionSpriteAnimator>().animationExecute);
        bittenOrCut.TurnsOff(burning).Hides(onCandles);
        cake.When(cake.Events.respawned).Shows(onCandles);

        burning.TurnedOn.Sounds(Sounds.House.Ignite).Wobbles(flames);
        burning.TurnedOff.Sounds(Sounds.House.BlowOut).Puffs(Puff.Steam, 0, -60);
    }
}
