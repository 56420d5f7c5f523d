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
        mixer.BlenderAnimation = props.Find<ActionGameObjectActivator>(ANSWER); // see AddAnswer
        mixer.CommonIngredientsSocket = props.Find<Socket>(FUNNEL);
        mixer.UnicIngredientsSocket = props.Find<Socket>(DOME);
        mixer.simpleSpawner = props.Find<HoldingSimpleSpawner>(DOOR);
    }

    /// <summary>Lets the cake come when the mixing ends, or at once before a save.</summary>
    /// <param name="mixing">The switch that is on while the mixer mixes.</param>
    private static void ServeCakes(CorvelleThreeCakeMixer mixer, ActionGameObjectActivator mixing)
    {
        // When the mixing ends, SpawnItem uses up the ingredients and raises OnBlendEnd, at which the spawner makes the cake. Before a
        // save, SpawnItem comes first, while the switch is still on. So OnBlendEnd also turns the switch off. That calls SpawnItem once
        // more, which then does nothing.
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
        ActionTransformPunch[] ingredientHops = [.. _common.Select(thing => props.Find<ActionTransformPunch>(WANTED + thing.Name))];
        ActionTransformPunch domeHop = props.Find<ActionTransformPunch>(WANTED + DOME);
        ActionTransformPunch cakeHop = props.Find<ActionTransformPunch>(DOOR);
        props.Find<ActionGameObjectActivator>(ANSWER).ExecuteEnd += () =>
        {
            for (int i = 0; i < lamps.Length; i++)
            {
                bool isInMixer = lamps[i].IsActiveSelf; // as ShowIngredients has set it
                if (!isInMixer) ingredientHops[i].Execute();
            }
            if (mixer.UnicIngredientsSocket.Count == 0) domeHop.Execute();
            if (mixer.CheckIfAllIngredientsAreReady()) cakeHop.Execute();
        };
    }
}
