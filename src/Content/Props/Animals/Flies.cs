using static Content.Pictures.LivingRoom;

namespace Content.Animals;

/// <summary>Flies that buzz about in a room, and fly swatters. A fly that meets a swatter is dizzy for a few seconds.</summary>
public static class Flies
{
    private const float DIZZY_SECONDS = 3;

    /// <summary>The tag by which a fly notices a swatter. Saves know it by the name "FLY".</summary>
    private static readonly Asset<SocketTag> _swatter = SocketTagValues.DefineTag("FLY");

    public static void AddFlySwatter(this Stage room, float x, float y)
    {
        Toy swatter = room.AddToy(FlySwatter, Stuff.Plastic, x, y, height: 150).Turned(90).ShadowMoved(0, -12).HangsOnHooks();
        swatter.NoticedBy(_swatter).Root.Add<DraggablePointerCast>(); // only the point under the finger hits a fly
    }

    public static void AddFly(this Stage room, float x, float y)
    {
        const float AXIS_Y = -120; // pixels: the fly swings like a pendulum that hangs from this point above it

        Piece fly = room.AddGroup("Fly", x, y).DrawnAsIfAtY(Board.FLOOR_Y);
        Piece pendulum = fly.AddGroup("Flight", 0, AXIS_Y);
        Piece body = pendulum.AddGroup("Body", 0, -AXIS_Y);
        Piece flying = body.Put(Fly1);
        Piece dizzy = body.Put(FlyDizzy);
        fly.Always().Animates(flying, secondsEach: 0.07f, Fly1, Fly2).Sways(pendulum, degrees: 12, seconds: 2.4f);

        Switch isDizzy = fly.AddSwitch().Hides(flying).Shows(dizzy).Moves(body, x: 0, y: 44);
        Moment gotDizzy = isDizzy.TurnedOn.Sounds(Sounds.Toy.WhistleDown).Puffs(Puff.Sparkles, 0, -20);
        gotDizzy.After(DIZZY_SECONDS).TurnsOff(isDizzy);
        isDizzy.TurnedOff.Sounds(Sounds.Animal.Bee);
        fly.TouchArea(0, -22, width: 80, height: 70).Pulled().Spins(body, seconds: 0.6f).Sounds(Sounds.Animal.Bee);

        Holder hitArea = fly.AddHoverZone("Within reach", Board.Box(0, -20, width: 130, height: 120), _swatter);
        hitArea.HeldOver.Sounds(Sounds.Tap.Pop).TurnsOn(isDizzy);
    }
}
