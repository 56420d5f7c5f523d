using Content.Lights;
using static Content.Pictures.Cooking;

namespace Content.Cooking;

/// <summary>A cake with three candles. A tap blows them out, and another tap lights them. A bite also puts them out.</summary>
public static class BirthdayCakes
{
    public static readonly ToyKind Cake = new(Pictures.Cooking.BirthdayCake, Stuff.Food) { SetUp = AddCandles };

    // Makes the pictures of each bite. Nothing reads this field, since BittenPictures finds it by itself.
    private static readonly Picture[] _bitten = BittenPictures.FromAbove(Pictures.Cooking.BirthdayCake);

    private static void AddCandles(Toy cake)
    {
        cake.BecomesFood();
        Piece flames = cake.Look.AddGroup("Flames").Glowing().IgnoredByFingers();
        Piece onCandles = flames.Put(BirthdayCakeFlames);
        Switch burning = cake.Root.AddSwitch(isOn: true).Shows(flames);
        cake.Tapped.Flips(burning);
        burning.Kindled(0, -80, width: 120, height: 80).TurnsOn(burning);
        Moment gotSmaller = cake.When(cake.Root.GetOrAdd<ActionSpriteAnimator>().animationExecute); // the cake was bitten or cut
        gotSmaller.TurnsOff(burning).Hides(onCandles);
        cake.When(cake.Events.respawned).Shows(onCandles);
        burning.TurnedOn.Sounds(Sounds.House.Ignite).Wobbles(flames);
        burning.TurnedOff.Sounds(Sounds.House.BlowOut).Puffs(Puff.Steam, 0, -60);
    }
}
