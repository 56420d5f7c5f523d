using Content.Water;
using static Content.Pictures.WitchKitchen;
using JuiceTap = Framework.Extensions.CorvelleLiquidPouringMachineHover.JuiceTap;

namespace Content.Cooking;

/// <summary>Three merry fruits on a rack, with a tap each. It fills the mug below, also one that is only held there.</summary>
public static class FruitTaps
{
    private const float APART = 134; // pixels
    private const float MUGS = -94; // pixels
    private const float FRUITS = -274; // pixels
    private const float STREAM = 12; // right of its fruit's middle

    private static readonly Puff _juice =
        new("Fruit juice", new(JuiceSplash) { Count = 4, Size = 0.24f, Speed = 2.2f, Gravity = 0.7f, Seconds = 0.6f });

    private static readonly Fruit[] _fruits =
    [
        new("Pumpkin", JuicePumpkin, Color.Hex(0xff9a3d), Sounds.Brewing.Pumpkin),
        new("Plum", JuicePlum, Color.Hex(0xb07cf0), Sounds.Brewing.Plum),
        new("Melon", JuiceMelon, Color.Hex(0xff7d8f), Sounds.Brewing.Melon),
    ];

    public static void AddJuiceTaps(this Stage room, float x, float y)
    {
        Piece rack = room.Stand("Juice taps", x, y, shadow: 215);
        rack.Put(TapsRack).Answers(Sounds.Tap.Wood);
        rack.Put(TapsCounter).Answers(Sounds.Tap.Wood);
        rack.Shelf(-206, 206, MUGS);
        CorvelleLiquidPouringMachineHover works = rack.Add<CorvelleLiquidPouringMachineHover>();
        works.fillingSpeed = 0.1f;
        works.juiceTaps = [.. _fruits.Select((fruit, i) => rack.AddFruit(fruit, APART * (i - 1)))];
        rack.Shelf(-206, 206, FRUITS).MadeOf(Grounds.Wood); // before their feet
    }

    private static JuiceTap AddFruit(this Piece rack, Fruit fruit, float x)
    {
        Piece body = rack.Thing(fruit.Name, x, FRUITS).Layers(fruit.Look);
        body.Pressed().Hops(height: 24).Sounds(fruit.Voice).Does(body.JuiceOf(fruit).Play);
        Holder place = rack.UnderTap(x + STREAM, MUGS, width: 100);
        place.Toy(BrewingMachines.SmilingMug);
        ParticleSystemEntity stream = rack.Stream(x + STREAM, -172, fall: 76);

        Piece tap = rack.Thing($"{fruit.Name} tap", x - 6, -206);
        Piece shut = tap.Put(SpoutClosed);
        Piece open = tap.Put(SpoutOpen);
        Piece up = tap.Put(TapButton, -40, -42);
        Piece down = tap.Put(TapButtonPressed, -40, -42);
        tap.TouchArea(-10, -14, 116, 96).Pressed().Sounds(Sounds.Switch.Knob);
        Switch running = tap.Switch().Opens(shut, open, DoorSounds.Lid).Hides(up).Shows(down);
        var pours = new JuiceTap
        {
            clickable = tap.Clickable,
            socket = place.Socket,
            particleSystem = stream,
            color = fruit.Juice,
            withoutCupPouringSound = Sounds.Water.Running,
            withCupPouringSound = Sounds.Water.Pouring,
        };
        pours.BeginPouring.Wire(running.State.Execute);
        pours.EndPouring.Wire(running.State.Revert);
        return pours;
    }

    private static ParticleSystemEntity JuiceOf(this Piece body, Fruit fruit)
    {
        ParticleSystemEntity squirt = _juice.AddTo(body.Thing("Juice", 0, -90));
        squirt.startColor = squirt.endColor = fruit.Juice;
        return squirt;
    }

    private sealed record Fruit(string Name, Picture Look, Color Juice, SoundAsset Voice);
}
