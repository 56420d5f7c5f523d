using Content.Water;
using static Content.Pictures.WitchKitchen;
using JuiceTap = Framework.Extensions.CorvelleLiquidPouringMachineHover.JuiceTap;

namespace Content.Cooking;

/// <summary>Three merry fruits on a rack. Each has a tap, which fills the mug below, even while a finger holds the mug.</summary>
public static class FruitTaps
{
    // Pixels. Heights count from the foot of the rack.
    private const float FRUIT_SPACING = 134;
    private const float FRUIT_Y = -274;
    private const float TAP_Y = -206;
    private const float STREAM_Y = -172; // where the juice leaves the tap
    private const float MUG_Y = -94;
    private const float STREAM_OFFSET = 12; // from the middle of a fruit to the right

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
        Piece rack = room.AddFurniture("Juice taps", x, y, shadowRadius: 215);
        rack.Put(TapsRack).WobblesWhenPressed(Sounds.Tap.Wood);
        rack.Put(TapsCounter).WobblesWhenPressed(Sounds.Tap.Wood);
        rack.AddShelf(left: -206, right: 206, y: MUG_Y);

        // This component also fills a mug that a finger holds, which LiquidPouringMachine doesn't.
        CorvelleLiquidPouringMachineHover pouring = rack.Add<CorvelleLiquidPouringMachineHover>();
        pouring.fillingSpeed = PouringTaps.FILLING_SPEED;
        pouring.juiceTaps = new JuiceTap[_fruits.Length];
        float leftFruitX = -(_fruits.Length - 1) / 2f * FRUIT_SPACING;
        for (int i = 0; i < _fruits.Length; i++) pouring.juiceTaps[i] = rack.AddFruit(_fruits[i], leftFruitX + i * FRUIT_SPACING);
        rack.AddShelf(left: -206, right: 206, y: FRUIT_Y).MadeOf(Grounds.Wood); // things that stand here are in front of the fruits
    }

    /// <summary>Adds a fruit with a voice, the tap below it, and a mug below the tap.</summary>
    /// <returns>What the pouring component needs to know of the tap.</returns>
    private static JuiceTap AddFruit(this Piece rack, Fruit fruit, float x)
    {
        Piece body = rack.AddGroup(fruit.Name, x, FRUIT_Y).Layers(fruit.Look);
        Moment pressed = body.Pressed().Hops(height: 24).Sounds(fruit.Voice);
        pressed.Does(body.AddSplash(fruit.Juice).Play);
        Holder mugPlace = rack.UnderTap(x + STREAM_OFFSET, MUG_Y, width: 100);
        mugPlace.AddToy(BrewingMachines.SmilingMug);
        ParticleSystemEntity stream = rack.AddStream(x + STREAM_OFFSET, STREAM_Y, fall: 76);
        return rack.AddTap(fruit, x, mugPlace, stream);
    }

    private static JuiceTap AddTap(this Piece rack, Fruit fruit, float x, Holder mugPlace, ParticleSystemEntity stream)
    {
        Piece tap = rack.AddGroup($"{fruit.Name} tap", x - 6, TAP_Y);
        Piece shut = tap.Put(SpoutClosed);
        Piece open = tap.Put(SpoutOpen);
        Piece up = tap.Put(TapButton, -40, -42);
        Piece down = tap.Put(TapButtonPressed, -40, -42);
        tap.TouchArea(-10, -14, width: 116, height: 96).Pressed().Sounds(Sounds.Switch.Knob);
        Switch running = tap.AddSwitch().Opens(shut, open, DoorSounds.Lid).Hides(up).Shows(down);
        var juiceTap = new JuiceTap
        {
            clickable = tap.Clickable,
            socket = mugPlace.Socket,
            particleSystem = stream,
            color = fruit.Juice,
            withoutCupPouringSound = Sounds.Water.Running,
            withCupPouringSound = Sounds.Water.Pouring,
        };
        juiceTap.BeginPouring.Wire(running.State.Execute);
        juiceTap.EndPouring.Wire(running.State.Revert);
        return juiceTap;
    }

    private static ParticleSystemEntity AddSplash(this Piece body, Color juice)
    {
        ParticleSystemEntity splash = _juice.AddTo(body.AddGroup("Juice", 0, -90));
        splash.startColor = juice;
        splash.endColor = juice;
        return splash;
    }

    private sealed record Fruit(string Name, Picture Look, Color Juice, SoundAsset Voice);
}
