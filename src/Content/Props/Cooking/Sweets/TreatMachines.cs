using static Content.Pictures.Cafe;

namespace Content.Cooking;

/// <summary>A machine whose parts all rattle after a press. Then something sweet falls out of a pipe beside it.</summary>
public static class TreatMachines
{
    private const string PIPE = "Treat pipe";
    private const float PIPE_OPEN_SECONDS = 0.6f;

    /// <summary>The sweets that may fall out of the pipe.</summary>
    internal static readonly Asset<GameObject>[] Treats =
    [
        Foods.Doughnut.Template("Treat/Doughnut"), Foods.Cookie.Template("Treat/Cookie"), Foods.Candy.Template("Treat/Candy"),
        Foods.Lollipop.Template("Treat/Lollipop"), Foods.ChocolateBar.Template("Treat/Chocolate"), Foods.Pretzel.Template("Treat/Pretzel"),
    ];

    /// <summary>Adds the machine and its pipe. A room can have only one, since the machine finds the pipe by its name.</summary>
    /// <param name="pipeX">With pipeY, the mouth of the pipe. The floor below has to be free.</param>
    public static void AddTreatMachine(this Stage room, float x, float y, float pipeX, float pipeY)
    {
        room.AddPipe(pipeX, pipeY);
        Piece furniture = room.AddFurniture("Treat machine", x, y, shadowRadius: 88).Layers(TreatFoot);
        Piece parts = furniture.AddGroup("Parts");
        parts.Put(TreatLeft, -62, -340);
        parts.Put(TreatRight, 62, -340);
        Piece globe = parts.Put(TreatGlobe, 0, -166);
        Piece body = parts.AddGroup("Body", 0, -22).Layers(TreatBody);
        parts.Put(TreatCap, 0, -330);
        Moment press = body.AddButton(ButtonYellow, ButtonYellowPressed, 0, -78).Sounds(Sounds.Appliance.Rattling).CountsAsTap();
        Clickable button = press.Owner.Clickable;

        // Children also touch the globe with the sweets. This taps the button, but doesn't press it, and so needs a sound of its own.
        globe.Pressed().Sounds(Sounds.Appliance.Rattling).Does(button.SimulateTap);

        TreatMachine machine = furniture.Add<TreatMachine>();
        machine.animatedTransformsParent = parts.Transform; // each part of this group rattles
        machine.buttonClickable = button;
        machine.spawnerCrossSceneReference = FindableObjects.ReferenceTo(PIPE);
    }

    private static void AddPipe(this Stage room, float x, float y)
    {
        Piece pipe = room.AddGroup(PIPE, x, y).FindableAs(PIPE);
        Piece shut = pipe.Put(TreatPipeClosed);
        Piece open = pipe.Put(TreatPipeOpen);
        SimpleSpawner treats = pipe.Add<SimpleSpawner>();
        treats.items = [.. Treats.Select(treat => treat.Value)];
        float[] mouthXs = [-45, -15, 15, 45]; // treats fall out at random points, so that they don't all land on one pile
        treats.spawnTransforms = Array.ConvertAll(mouthXs, mouthX => pipe.AddGroup("Mouth", mouthX, -6).Transform);
        treats.spawnTimeLimit = 0; // the machine sees to it that treats don't come too fast
        treats.onlySpawnInEmptyTransforms = false;
        treats.destroyAfterSeconds = Supplies.COPY_LIFETIME_SECONDS;

        Switch opened = pipe.AddSwitch().Hides(shut).Shows(open);
        pipe.Pressed().Wobbles().Sounds(Sounds.Tap.Metal);
        opened.TurnsOffAfter(PIPE_OPEN_SECONDS);
        treats.ItemSpawned.Wire(opened.State.Execute);
    }
}
