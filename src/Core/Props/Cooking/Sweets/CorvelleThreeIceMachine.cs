using Framework.Actions;

namespace Framework.Custom;

/// <summary>A machine that fills a cone with soft ice. Each cone has white ice in it from the start, which is hidden until then.</summary>
public sealed class CorvelleThreeIceMachine : FlavourMachine
{
    /// <summary>Shows the ice in the cone, in the colour of the chosen flavour.</summary>
    public void SetupIcecream()
    {
        if (Cone is not { } cone) return;
        ActionSpriteTint? ice = cone.GetComponentBelow<ActionSpriteTint>(includeInactive: true);
        Socket? topping = cone.GetComponentBelow<Socket>(includeInactive: true);
        if (ice is null || topping is null) return;

        topping.GetComponent<BoxCollider2D>()?.IsEnabled = true;
        ice.SetExecuteColor(Flavour);
        ice.GameObject.IsActiveSelf = true;
        ice.Execute();
        cone.IsEnabled = true;
    }
}
