using Content.Water;
using static Content.Pictures.WitchKitchen;
using JuiceTap = Framework.Extensions.CorvelleLiquidPouringMachineHover.JuiceTap;

namespace Content.Cooking;

/// <summary>Three merry fruits on a rack. Each has a tap, which fills the mug below, even while a finger holds the mug.</summary>
public static class FruitTaps
{
    // Pixels.
    private const float FRUIT_SPACING = 134;
    private const float MUG_Y = -94;
    private const float FRUIT_Y = -274;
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
        CorvelleLiquidPouringMachineHover pouring = rack.Add<CorvelleLiquidPouringMachineHover>();
        pouring.fillingSpeed = 0.1f; // units a second
        pouring.juiceTaps = new JuiceTap[_fruits.Length];
        for (int i = 0; i < _fruits.Length; i++) pouring.juiceTaps[i] = rack.AddFruit(_fruits[i], FRUIT_SPACING * (i - 1));
        rack.AddShelf(left: -206, right: 206, y: FRUIT_Y).MadeOf(Grounds.Wood); // in front of the fruits
    }

    /// <summary>Adds a fruit with a voice, the tap below it, and a mug below the tap.</summary>
    /// <returns>What the pouring component needs to know of the tap.</returns>
    private static JuiceTap AddFruit(this Piece rack, Fruit fruit, float x)
    {
        Piece body = rack.AddGroup(fruit.Name, x, FRUIT_Y).Layers(fruit.Look);
        Moment pressed = body.Pressed().Hops(height: 24).Sounds(fruit.Voice);
        pressed.Does(body.AddSplash(fruit.Juice).Play);
        Holder place = rack.UnderTap(x + STREAM_OFFSET, MUG_Y, width: 100);
        place.AddToy(BrewingMachines.SmilingMug);
        ParticleSystemEntity stream = rack.AddStream(x + STREAM_OFFSET, -172, fall: 76);

        Piece tap = rack.AddGroup($"{fruit.Name} tap", x - 6, -206);
        Piece shut = tap.Put(SpoutClosed);
        Piece open = tap.Put(SpoutOpen);
        Piece up = tap.Put(TapButton, -40, -42);
        Piece down = tap.Put(TapButtonPressed, -40, -42);
        tap.TouchArea(-10, -14, width: 116, height: 96).Pressed().Sounds(Sounds.Switch.Knob);
        Switch running = tap.AddSwitch().Opens(shut, open, DoorSounds.Lid).Hides(up).Shows(down);
        var juiceTap = new JuiceTap
        {
            clickable = tap.Clickable,
            socket = place.Socket,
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
