namespace Framework.Core;

public static partial class GameInfoExtensions
{
    /// <summary>
    /// Lets a document add placeholders of its own to web addresses. A text option with the key "{campaign}" becomes the value of the
    /// placeholder {campaign}.
    /// </summary>
    public static void AddDynamicReplacements(this HaveDynamicProperties holder, IVarReplacer replacer)
    {
        foreach (StringDynamicProperty option in holder.StringOptions)
        {
            if (option.Key is ['{', .. string name, '}']) replacer.AddEntry(name, option.Value);
        }
    }
}
