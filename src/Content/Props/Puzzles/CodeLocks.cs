using static Content.Pictures.Cellar;

namespace Content.Puzzles;

/// <summary>
/// A round door in a ring of picture keys. A note shows which three to press, and three lamps say of each whether it was right.
/// </summary>
public static class CodeLocks
{
    private const string CODE = "034";
    private const float MIDDLE = -222; // pixels
    private const float RING = 156; // pixels

    private static readonly Picture[] _keys =
        [LockKey0, LockKey1, LockKey2, LockKey3, LockKey4, LockKey5, LockKey6, LockKey7, LockKey8, LockKey9];
    private static readonly Picture[] _pressed =
        [
            LockKey0Pressed, LockKey1Pressed, LockKey2Pressed, LockKey3Pressed, LockKey4Pressed,
            LockKey5Pressed, LockKey6Pressed, LockKey7Pressed, LockKey8Pressed, LockKey9Pressed,
        ];
    private static readonly Picture[] _signs = [Sign0, Sign1, Sign2, Sign3, Sign4, Sign5, Sign6, Sign7, Sign8, Sign9];

    private static readonly Color[] _colors = // of the keys, round and round
        [Color.Hex(0xf27a68), Color.Hex(0xffb43a), Color.Hex(0x35aa9e), Color.Hex(0x5b8fe0), Color.Hex(0xa67fe0)];

    /// <param name="treasure">Lies on a ledge behind the door.</param>
    public static void AddCodeLock(this Stage room, float x, float y, Action<Surface> treasure)
    {
        Piece safe = room.Stand("Code lock", x, y, shadow: 130).Layers(LockInside);
        Piece within = safe.Thing("Inside");
        treasure(within.Shelf(-84, 84, -186));
        safe.Layers(LockBody).Answers(Sounds.Tap.Wood);

        CipherLock cipher = safe.Add<CipherLock>();
        cipher.cipherCode = CODE;
        foreach ((int i, Picture key) in _keys.Index())
        {
            (float right, float up) = MathF.SinCos(MathF.Tau * i / _keys.Length);
            string digit = $"{i}";
            safe.Button(key, _pressed[i], RING * right, MIDDLE - RING * up).Sounds(Sounds.Puzzle.Keys[i])
                .Event.WireCall(() => cipher.SetCipher(digit));
        }

        Switch open = safe.Switch();
        open.TurnedOn.Sounds(Sounds.Puzzle.Solved).Puffs(Puff.Sparkles, 0, MIDDLE);
        open.TurnedOff.Sounds(Sounds.Door.CupboardClose).Does(cipher.ResetCipher);
        Piece door = safe.Thing("Door", 0, MIDDLE);
        open.SwingsOpen(door, within, LockDoor1, LockDoor2, LockDoor3, LockDoor4).Open.Pressed().TurnsOff(open);
        safe.AddLamps(cipher, open);
        safe.When(cipher.OnUnlock).Does(open.OnlyChanges().Execute);
        safe.When(cipher.OnLock).Sounds(Sounds.Puzzle.Wrong).Shakes(safe, degrees: 2, seconds: 0.5f);
    }

    /// <summary>Adds the note that gives the code away, by its upper edge.</summary>
    public static void AddCodeNote(this Stage room, float x, float y)
    {
        const float SPACING = 44;

        Piece note = room.Thing("Code note", x, y).Layers(LockNote);
        foreach ((int i, char sign) in CODE.Index())
            note.Put(_signs[sign - '0'], SPACING * (i - 1), 35).Tinted(_colors[(sign - '0') % _colors.Length]);
        note.Answers(Sounds.Tap.Rustle);
    }

    // They stay lit after a wrong code, to be looked at. The next key begins anew, and so does a lock that was left half way.
    private static void AddLamps(this Piece safe, CipherLock cipher, Switch open)
    {
        const float SPACING = 42;

        Piece plate = safe.Thing("Lamps", 0, -460).Layers(LockLightsPlate);
        ActionConditions answer = safe.Add<ActionConditions>();
        cipher.OnInsertedCorrectKey.Wire(answer.Execute);
        cipher.OnInsertedIncorrectKey.Wire(answer.Revert);
        ActionConditions.Module first = answer.AddCase(KeyIs(0));
        ActionConditions atReturn = open.State.GameObject.AddComponent<ActionConditions>();
        ActionConditions.Module shut = atReturn.AddCase(Switch.IsOn.No);
        safe.AfterLoad().Does(atReturn.Execute);
        for (int i = 0; i < CODE.Length; i++)
        {
            plate.Put(LockLightOff, SPACING * (i - 1));
            GameObject right = AddLamp(LockLightRight, i);
            GameObject wrong = AddLamp(LockLightWrong, i);
            foreach (GameObject lit in new GameObject[] { right, wrong })
            {
                first.executeEvents.WireSet(() => lit.IsActiveSelf, false);
                first.revertEvents.WireSet(() => lit.IsActiveSelf, false);
                shut.executeEvents.WireSet(() => lit.IsActiveSelf, false);
                open.TurnedOff.Event.WireSet(() => lit.IsActiveSelf, false);
            }
            ActionConditions.Module turn = answer.AddCase(KeyIs(i));
            turn.executeEvents.WireSet(() => right.IsActiveSelf, true);
            turn.revertEvents.WireSet(() => wrong.IsActiveSelf, true);
        }

        GameObject AddLamp(Picture light, int i) => plate.Put(light, SPACING * (i - 1)).Glowing().Hidden().GameObject;

        static RawConditions.Block KeyIs(int place) => When.Member((CipherLock it) => it.counter).OfSource.Is(place);
    }
}
