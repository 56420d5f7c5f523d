using static Content.Pictures.Arcade;

namespace Content.Games;

/// <summary>Six moles, and a hammer for them. For a coin they look out of their holes, ever another one.</summary>
public static class MoleMachines
{
    private const float HIDES_AT = 84; // pixels below its hole
    private const float RISES_IN = 0.28f; // seconds
    private const float STAYS_OUT = 1.1f; // seconds

    private static readonly Asset<SocketTag> _hammer = SocketTagValues.DefineTag("HAMMER");

    private static readonly (Picture Peeping, Picture Up, Picture Hit)[] _moles =
    [
        (Mole1Hidden, Mole1Up, Mole1Hit), (Mole2Hidden, Mole2Up, Mole2Hit), (Mole6Hidden, Mole6Up, Mole6Hit),
        (Mole3Hidden, Mole3Up, Mole3Hit), (Mole5Hidden, Mole5Up, Mole5Hit), (Mole4Hidden, Mole4Up, Mole4Hit),
    ];

    public static void AddMoleMachine(this Stage room, float x, float y)
    {
        const float APART = 92;

        Piece machine = room.Stand("Mole machine", x, y, shadow: 150);
        Piece cabinet = machine.Put(MoleGameBack);
        Piece screen = machine.Thing("Screen", 0, -333).Glowing();
        Piece picture = screen.Put(MoleGameScreenOff);
        WhackAMole game = machine.Add<WhackAMole>();
        game.scoreText = screen.Digits("000", -55, 11, size: 42);
        game.timerText = screen.Digits("000", 55, 11, size: 42);

        List<ActionTransform> moles = [];
        for (int i = 0; i < 3; i++) moles.Add(machine.AddMole(_moles[i], (i - 1) * APART, -203));
        machine.Put(MoleGameMiddle);
        for (int i = 0; i < 3; i++) moles.Add(machine.AddMole(_moles[i + 3], (i - 1) * APART, -124));
        machine.Put(MoleGameFront);
        machine.Shelf(-140, 140, -428);
        (Holder slot, Switch paid) = machine.CoinSlot(0, -40);
        machine.Pressed().Wobbles(cabinet).Wobbles(paid.Owner).Sounds(Sounds.Tap.Metal); // the slot asks for a coin

        ActionSpriteSwap power = picture.Add<ActionSpriteSwap>();
        power.original = MoleGameScreenOff;
        power.swap = MoleGameScreenOn;
        screen.When(power.OnExecuteEnd).TurnsOn(paid).Sounds(Sounds.PhoneGame.Started);
        screen.When(power.OnRevertEnd).TurnsOff(paid);
        game.onOffScreen = power;
        game.coinSocket = slot.Socket;
        game.moleActionTransforms = [.. moles];
        game.playTime = 30;
        game.timeBetweenMoles = 0.6f;
        game.endGameSound = machine.Player(Sounds.PhoneGame.Best);
        game.endGameParticleTop = Puff.Confetti.AddTo(machine.Thing("Confetti", 0, -440));
        game.endGameParticleBot = Puff.Sparkles.AddTo(machine.Thing("Sparkles", 0, -160));
    }

    /// <summary>A soft hammer. Held over a mole it hits that, as a finger does.</summary>
    public static Toy NewHammer() => Toy.Loose(Hammer, Stuff.Plastic).Says(Sounds.Toy.Squeak).HoversOver(_hammer);

    private static ActionTransform AddMole(this Piece machine, (Picture Peeping, Picture Up, Picture Hit) look, float x, float y)
    {
        Piece mole = machine.Thing("Mole", x, y);
        Piece peeping = mole.Put(look.Peeping);
        Piece body = mole.Thing("Body", 0, HIDES_AT);
        Piece picture = body.Put(look.Up);

        ActionTransform rise = mole.Add<ActionTransform>();
        rise.target = body.Transform;
        rise.property = new() { duration = RISES_IN, outDelay = STAYS_OUT, inEase = EaseType.BackOut, outEase = EaseType.EaseIn };
        rise.m_transform.doPosition = true;
        rise.m_transform.Position.origin = Board.Offset(0, HIDES_AT);
        rise.m_transform.Position.offset = Vector2.Zero;
        (rise.m_transform.ExecuteEnded ??= new()).Wire(rise.Revert);

        ActionSpriteSwap hit = mole.Add<ActionSpriteSwap>();
        hit.target = picture.Transform;
        hit.original = look.Up;
        hit.swap = look.Hit;
        mole.When(hit.OnExecuteEnd).Sounds(Sounds.Toy.Squeak).Puffs(Puff.Sparkles, 0, -80);

        mole.TouchArea(0, -46, 90, 96).Pressed().Wobbles(peeping).Wobbles(picture).Sounds(Sounds.Tap.Pop);
        mole.Feeler("Within the hammer's reach", Board.Box(0, -46, 70, 80), _hammer).Entered.Does(mole.Clickable.SimulateTap);
        return rise;
    }
}
