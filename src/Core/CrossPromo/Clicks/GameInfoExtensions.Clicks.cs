namespace Framework.Core;

public static partial class GameInfoExtensions
{
    /// <summary>Makes a placeholder of each text whose key is a name in braces.</summary>
    public static void AddDynamicReplacements(this HaveDynamicProperties holder, IVarReplacer replacer)
    {
        foreach (StringDynamicProperty option in holder.StringOptions)
        {
            if (option.Key is ['{', .. var name, '}']) replacer.AddEntry(name, option.Value);
        }
    }
}
