using static Content.Pictures.Cafe;

namespace Content.Cooking;

/// <summary>A machine that rattles with all its parts at a press; then something sweet falls out of a pipe beside it.</summary>
public static class TreatMachines
{
    private const string PIPE = "Treat pipe";
    private const float OPENS_FOR = 0.6f; // seconds

    /// <summary>What falls out of the pipe.</summary>
    internal static readonly Asset<GameObject>[] Treats =
    [
        Foods.Doughnut.Template("Treat/Doughnut"), Foods.Cookie.Template("Treat/Cookie"), Foods.Candy.Template("Treat/Candy"),
        Foods.Lollipop.Template("Treat/Lollipop"), Foods.ChocolateBar.Template("Treat/Chocolate"), Foods.Pretzel.Template("Treat/Pretzel"),
    ];

    /// <summary>A room has one.</summary>
    /// <param name="pipeX">With pipeY, the mouth of the pipe, above free floor.</param>
    public static void AddTreatMachine(this Stage room, float x, float y, float pipeX, float pipeY)
    {
        room.AddPipe(pipeX, pipeY);
        Piece furniture = room.Stand("Treat machine", x, y, shadow: 88).Layers(TreatFoot);
        Piece parts = furniture.Thing("Parts");
        parts.Put(TreatLeft, -62, -340);
        parts.Put(TreatRight, 62, -340);
        Piece globe = parts.Put(TreatGlobe, 0, -166);
        Piece body = parts.Thing("Body", 0, -22).Layers(TreatBody);
        parts.Put(TreatCap, 0, -330);
        Moment press = body.Button(ButtonYellow, ButtonYellowPressed, 0, -78).Sounds(Sounds.Appliance.Rattling).CountsAsTap();
        globe.Pressed().Sounds(Sounds.Appliance.Rattling).Does(press.Owner.Clickable.SimulateTap); // there the sweets are

        TreatMachine machine = furniture.Add<TreatMachine>();
        machine.animatedTransformsParent = parts.Transform;
        machine.buttonClickable = press.Owner.Clickable;
        machine.spawnerCrossSceneReference = Fittings.ReferenceTo(PIPE);
    }

    private static void AddPipe(this Stage room, float x, float y)
    {
        Piece pipe = room.Thing(PIPE, x, y).Marked(PIPE);
        Piece shut = pipe.Put(TreatPipeClosed);
        Piece open = pipe.Put(TreatPipeOpen);
        SimpleSpawner treats = pipe.Add<SimpleSpawner>();
        treats.items = [.. Treats.Select(treat => treat.Value)];
        treats.spawnTransforms = [.. from aside in new float[] { -45, -15, 15, 45 } select pipe.Thing("Mouth", aside, -6).Transform];
        treats.spawnTimeLimit = 0;
        treats.onlySpawnInEmptyTransforms = false;
        treats.destroyAfterSeconds = Supplies.COPIES_LAST;

        Switch gives = pipe.Switch().Hides(shut).Shows(open);
        pipe.Pressed().Wobbles().Sounds(Sounds.Tap.Metal);
        gives.Lasts(OPENS_FOR);
        treats.ItemSpawned.Wire(gives.State.Execute);
    }
}
