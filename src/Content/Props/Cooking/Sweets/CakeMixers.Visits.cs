namespace Content.Cooking;

// What is done at each visit: the component that mixes is added, and wired to the parts of the mixer.
public static partial class CakeMixers
{
    // Nothing reads this field. Declaring it makes the mixer work at each visit.
    private static readonly Fitting _mixer = Fitting.AtEachVisit<CorvelleThreeCakeMixer>(DOOR, (mixer, props) =>
    {
        GameObject[] lamps = [.. _common.Select(thing => props.Find<Transform>(LAMP + thing.Name).GameObject)];
        SetUp(mixer, props);
        ServeCakes(mixer, props.Find<ActionGameObjectActivator>(MIXING));
        ShowIngredients(mixer, lamps, props.Find<ActionGameObjectActivator>(READY));
        ShowWhatIsMissing(mixer, lamps, props);
    });

    private static void SetUp(CorvelleThreeCakeMixer mixer, FindableObjects props)
    {
        mixer.BlendIngredients = new()
        {
            CommonIngredients = [.. _common.Select(thing => new CorvelleThreeCakeMixer.CommonIngredients { name = thing.Name })],
            UnicIngredientsList = [.. _special.Select(thing => thing.Name)],
            ResultFoods = [.. _cakes.Select(cake => cake.Value)],
        };
        mixer.Button = props.Find<Clickable>(BUTTON);
        mixer.BlenderAnimation = props.Find<ActionGameObjectActivator>(COMPLAINT);
        mixer.CommonIngredientsSocket = props.Find<Socket>(FUNNEL);
        mixer.UnicIngredientsSocket = props.Find<Socket>(DOME);
        mixer.simpleSpawner = props.Find<HoldingSimpleSpawner>(DOOR);
    }

    /// <summary>Lets the cake come when the mixing ends, or at once before a save.</summary>
    /// <param name="mixing">The switch that is on while the mixer mixes.</param>
    private static void ServeCakes(CorvelleThreeCakeMixer mixer, ActionGameObjectActivator mixing)
    {
        // In spite of its name, the mixer's SpawnItem only ends the mixing. It raises OnBlendEnd, at which the spawner makes the cake.
        mixing.RevertEnd += mixer.SpawnItem;
        mixer.OnBeforeRoomSave.Wire(mixer.SpawnItem);
        mixer.OnBlendEnd.Wire(mixing.Revert, mixer.simpleSpawner!.SpawnItem);
    }

    /// <summary>Lights a lamp for each common ingredient that is in the mixer, and the button once a cake can be made.</summary>
    /// <param name="lamps">One for each common ingredient, in their order.</param>
    /// <param name="ready">The switch that is on while the button is lit.</param>
    private static void ShowIngredients(CorvelleThreeCakeMixer mixer, GameObject[] lamps, ActionGameObjectActivator ready) =>
        mixer.OnIngredientsChanged += () =>
        {
            for (int i = 0; i < lamps.Length; i++) lamps[i].IsActiveSelf = mixer.BlendIngredients.CommonIngredients[i].isUsed;
            bool isReady = mixer.CheckIfAllIngredientsAreReady();
            if (isReady && !ready.isOn) ready.Execute();
            if (!isReady && ready.isOn) ready.Revert();
        };

    /// <summary>
    /// When the mixer complains, lets the pictures of the missing ingredients jump up and down. If none is missing, a cake is still in the
    /// door, and jumps instead.
    /// </summary>
    private static void ShowWhatIsMissing(CorvelleThreeCakeMixer mixer, GameObject[] lamps, FindableObjects props)
    {
        ActionTransformPunch[] wanted = [.. _common.Select(thing => props.Find<ActionTransformPunch>(WANTED + thing.Name))];
        ActionTransformPunch dome = props.Find<ActionTransformPunch>(WANTED + DOME);
        ActionTransformPunch cake = props.Find<ActionTransformPunch>(DOOR);
        props.Find<ActionGameObjectActivator>(COMPLAINT).ExecuteEnd += () =>
        {
            for (int i = 0; i < wanted.Length; i++)
            {
                if (!lamps[i].IsActiveSelf) wanted[i].Execute();
            }
            if (mixer.UnicIngredientsSocket.Count == 0) dome.Execute();
            if (mixer.CheckIfAllIngredientsAreReady()) cake.Execute();
        };
    }
}
