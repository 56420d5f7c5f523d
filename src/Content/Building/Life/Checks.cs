namespace Content;

/// <summary>Lets content decide something at the moment at which it happens.</summary>
public static class Checks
{
    /// <summary>
    /// Calls methods of components if a condition holds whenever this check is executed. <c>OfSource</c> in a condition stands for the
    /// object to which the check was added: <c>relight.If(When.Member((Stove stove) => stove.isOn).OfSource.Yes, heat.StartStove)</c>.
    /// </summary>
    /// <returns>The check, for further conditions. They are asked in this order, and several may hold.</returns>
    public static ActionConditions If(this ActionConditions check, RawConditions.Block condition, params Action[] methods)
    {
        check.AddCase(condition).executeEvents!.Wire(methods);
        return check;
    }
}
