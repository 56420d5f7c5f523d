namespace Framework.Core;

/// <summary>What a phone call brings; its file is found by the object's name.</summary>
[Saved]
public class ShareableTask : Shareable
{
    public override string NameAndExtensionOnDisk => GameObject.Name + SaveManager.ShareableTasksExtension;
}
