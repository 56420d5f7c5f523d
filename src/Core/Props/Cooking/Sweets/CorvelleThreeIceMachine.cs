using Framework.Actions;

namespace Framework.Custom;

/// <summary>A machine that fills a cone with soft ice. Each cone has white ice in it from the start, which is hidden until then.</summary>
public sealed class CorvelleThreeIceMachine : FlavourMachine
{
    /// <summary>
    /// Shows the ice in the cone, in the colour of the chosen flavour. From now on the cone can be eaten, and takes a topping. Content
    /// calls this when the machine has run.
    /// </summary>
    public void SetupIcecream()
    {
        if (Cone is not { } cone) return;
        ActionSpriteTint? ice = cone.GetComponentBelow<ActionSpriteTint>(includeInactive: true);
        Socket? toppingSocket = cone.GetComponentBelow<Socket>(includeInactive: true);
        if (ice is null || toppingSocket is null) return;

        toppingSocket.GetComponent<BoxCollider2D>()?.IsEnabled = true;
        ice.SetExecuteColor(Flavour);
        ice.GameObject.IsActiveSelf = true;
        ice.Execute();
        cone.IsEnabled = true;
    }
}
