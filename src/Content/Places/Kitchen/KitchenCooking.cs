using Framework.Actions;
using Framework.Extensions;
using static Content.Pictures.Kitchen;
using Snap = Framework.Core.Sockets.ReceiveData.SnapAxisMode;

namespace Content;

/// <summary>What is hot: the stove with pot and pan, the toaster and the hot plate.</summary>
internal static class KitchenCooking
{
    private const string FLAMES = "Flames";
    private const float TOASTS_FOR = 2.5f, POPS_FOR = 0.25f; // seconds

    private static readonly Color _redHot = Color.Hex(0xff6b57);
    private static readonly Asset<GameObject> _toast = Toy.FoodTemplate("Toast", Toast);

    public static void AddStove(this Stage room, float x, float y)
    {
        room.Thing("Hood", x, 268).Layers(Hood).Answers(Sounds.Kitchen.Steam);

        Piece stove = room.Stand("Stove", x, y, shadow: 100).Layers(Stove);
        Piece oven = stove.Thing("Oven").Glowing(0.5f).Layers(OvenGlow);
        Piece loaf = oven.Thing("Loaf", 0, -34);
        loaf.Put(Icons.Bread).High(48);
        oven.Layers(OvenClosed).TouchArea(0, -62, 180, 104).Pressed().Wobbles().Hops(loaf, height: 12)
            .Sounds(Sounds.Kitchen.Ding);

        stove.Thing("Knobs").TouchArea(0, -134, 190, 44).Pressed().Wobbles(stove).Sounds(Sounds.House.Ignite)
            .Puffs(Puff.Sparkles, 0, -170);
        stove.Lure(FLAMES, 0, -215, width: 170, height: 110);
        NewPot("Pot").On(stove.AddHob(-48)).Inside.Toy(Ladle, Stuff.LightMetal, 8).Leaning(14).Hangs().Says(Sounds.Kitchen.Stir);

        Carrier pan = Carrier.Basket("Pan", Stuff.Metal, PanBack, PanFront, bottom: -14, capacity: 2);
        pan.Toy.Tagged(SocketTagValues.KITCHEN_STOVE).ReactsOver(FLAMES, tilt: -12, Sounds.Kitchen.Sizzle, Puff.Steam, 0, -40);
        pan.On(stove.AddHob(50)).Inside.Food(Icons.Pancakes, high: 46).Tapped.Hops(height: 110, seconds: 0.8f).Spins();
    }

    public static Carrier NewPot(string name)
    {
        Carrier pot = Carrier.Basket(name, Stuff.Metal, PotBack, PotFront, bottom: -40, capacity: 3);
        pot.Toy.Tagged(SocketTagValues.KITCHEN_STOVE).Says(Sounds.Play.Drum, Sounds.Play.Drum, Sounds.Play.Cymbal)
            .ReactsOver(FLAMES, tilt: 0, Sounds.Water.Boiling, Puff.Steam, 0, -70);
        return pot;
    }

    /// <summary>A press sends the bread down, and after a while a slice jumps out.</summary>
    public static void AddToaster(this Piece worktop, float x, float y)
    {
        Piece toaster = worktop.Thing("Toaster", x, y).Shadow(54, 5);
        Piece idle = toaster.Put(ToasterIdle), popping = toaster.Put(ToasterPopping).Hidden();
        Switch toasting = toaster.Switch();
        toaster.Pressed().Wobbles().Sounds(Sounds.Switch.Lever).TurnsOn(toasting);
        toasting.Hides(idle).Shows(toaster.Put(ToasterToasting)).Loops(Sounds.Clock.Ticking, volume: 0.6f)
            .Streams(Puff.Steam, 0, -70, 1);

        SimpleSpawner slices = toaster.Add<SimpleSpawner>();
        (slices.item, slices.spawnTimeLimit, slices.onlySpawnInEmptyTransforms) = (_toast, 0, false);
        slices.spawnTransform = worktop.Thing("Jump", x - 84, y - 170).Transform;
        toasting.TurnedOn.After(TOASTS_FOR).TurnsOff(toasting).Sounds(Sounds.Kitchen.Toaster).Hops(toaster, height: 22)
            .Flashes(popping, POPS_FOR).After(POPS_FOR).Does(slices.SpawnItem);
    }

    /// <summary>Whatever food or cookware lies on it glows red, and cools when it is taken off.</summary>
    public static void AddHotPlate(this Piece worktop, float x, float y)
    {
        Piece hotPlate = worktop.Thing("Hot plate", x, y).Shadow(64, 5);
        hotPlate.Put(HotPlate).Answers(Sounds.Switch.Knob);
        Piece glow = hotPlate.Thing("Glow", 0, -41).Glowing().Layers(HobGlow);

        Holder ring = hotPlate.Spot(0, -41, SocketTagValues.KITCHEN_STOVE, SocketTagValues.CONSUME_FOOD);
        Switch hot = hotPlate.Switch().Shows(glow).Streams(Puff.Steam, 0, -80, perSecond: 1.5f);
        ring.Works(hot).Received.Sounds(Sounds.Kitchen.Steam);

        // Its first picture only: what lies in a pan may have a colour of its own, which cooling would turn white.
        ActionSpriteTint redden = ring.Add<ActionSpriteTint>();
        redden.tint = new(_redHot, Color.White, recursive: false) { mode = ActionModuleSpriteTint.Mode.ColorOnly };
        redden.property.duration = 0.6f;
        SocketActionTransmiter relay = ring.Add<SocketActionTransmiter>();
        relay.OnSocketReceived.WireCall(() => redden.Halt(true)).Wire(redden.Execute); // the last one may still be cooling
        relay.OnSocketRemoved.Wire(redden.Revert);
    }

    private static Holder AddHob(this Piece stove, float x)
    {
        stove.Thing("Flame", x, -159).Glowing().Layers(HobGlow);
        var hob = new Holder(stove.Thing("Hob", x, -160), Board.Box(0, -50, 96, 150), SocketTagValues.KITCHEN_STOVE);
        hob.WithoutPreview(); // the flames move the same picture
        Switch cooking = hob.Switch().Streams(Puff.Steam, 0, -70, perSecond: 1);
        return hob.Works(cooking).Snapping(Snap.PivotToSocket, Snap.BaseToSocket).Choosy();
    }
}
