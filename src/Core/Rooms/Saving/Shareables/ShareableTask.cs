namespace Framework.Core;

/// <summary>Something that a phone call brings, such as a taxi. Its file is named after the object.</summary>
[Saved]
public class ShareableTask : Shareable
{
    public override string NameAndExtensionOnDisk => GameObject.Name + SaveManager.ShareableTasksExtension;
}
