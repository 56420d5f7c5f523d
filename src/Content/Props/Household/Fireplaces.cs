using Content.Lights;
using Content.Plants;
using static Content.Pictures.Home;
using static Content.Pictures.LivingRoom;

namespace Content.Household;

/// <summary>A fireplace, its logs, and the basket that has more of them. A tap lights it, or puts it out.</summary>
public static class Fireplaces
{
    private const int MOST_LOGS = 3;

    public static readonly ToyKind Log = new(Pictures.Home.Log, Stuff.Wood) { Powers = toy => toy.Tagged(_hearth) };

    private static readonly Asset<SocketTag> _hearth = SocketTagValues.DefineTag("HEARTH");

    private static readonly Puff _sparks =
        new("Sparks", new(Pictures.Campsite.FireSpark) { Count = 1, Size = 0.14f, Speed = 1.1f, Fan = 24 });

    /// <returns>Its mantelpiece.</returns>
    public static Surface AddFireplace(this Stage room, float x, float y)
    {
        Piece fireplace = room.Stand("Fireplace", x, y, shadow: 158).Layers(Fireplace).Answers(Sounds.Door.Knock);
        Piece glow = fireplace.Thing("Glow").Glowing().Layers(FireGlow);
        Piece opening = fireplace.Thing("Opening").TouchArea(0, -79, 212, 158);
        Piece ashes = fireplace.Put(LogBurnt, 0, -14);
        Holder hearth = fireplace.Container(0, -14, width: 150, reach: 100)
            .Taking(_hearth).Capacity(MOST_LOGS).Sounding(Sounds.Tap.Wood);
        hearth.Toy(Log, -28);
        hearth.Toy(Log, 28);
        // A finger reaches the logs.
        Piece flames = fireplace.Thing("Flames").Glowing().IgnoredByFingers();
        Piece flame = flames.Put(Fire1);
        ActionParticleSystemControl fire = Control(_sparks.StreamFrom(fireplace.Thing("Sparks", 0, -70), perSecond: 3));
        ActionParticleSystemControl flare = Control(Puff.Sparkles.AddTo(fireplace.Thing("Flare", 0, -60)));
        fireplace.Layers(FireplaceFront);
        opening.Pressed().Wobbles(ashes).Wobbles(flames).Sounds(Sounds.Tap.Wood);

        FirePlace burning = fireplace.Add<FirePlace>();
        burning.clickable = opening.Clickable;
        burning.socket = hearth.Socket;
        burning.firePsControl = [fire, flare];
        burning.fireAudioControl = fireplace.Player(Sounds.House.Fire);

        // It burns down without a word, but its sparks always tell.
        Switch lit = fireplace.Switch().Shows(glow).Shows(flames).Shows(fireplace.Light(0, -60, size: 0.5f))
            .Flickers(flame, secondsEach: 0.16f, Fire1, Fire2, Fire3);
        ActionConditions change = lit.OnlyChanges();
        fireplace.When(fire.control.ExecuteStarted = new()).Does(change.Execute);
        fireplace.When(fire.control.RevertStarted = new()).Does(change.Revert);
        lit.Kindled(0, -79, 212, 158).Does(opening.Clickable.SimulateTap);
        flames.Lure(Soils.SOIL, 0, -100, 212, 200).GetsWet().Does(burning.ToggleFire);
        lit.TurnedOn.Sounds(Sounds.House.Ignite);
        lit.TurnedOff.Sounds(Sounds.House.BlowOut).Puffs(Puff.Steam, 0, -70);
        return fireplace.Shelf(-152, 152, -210);
    }

    public static void AddLogBasket(this Stage room, float x, float y)
    {
        Holder logs = room.Toy(Baskets.Wicker, x, y).Named("Log basket").Inside;
        logs.Toy(Log, -14);
        logs.Toy(Log, 14);
        logs.HidingPlace(0, 8, bottom: 40).ForBabies();
    }

    private static ActionParticleSystemControl Control(ParticleSystemEntity particles)
    {
        particles.autoCreate = true;
        particles.autoPlay = false;
        return particles.GameObject.AddComponent<ActionParticleSystemControl>();
    }
}
