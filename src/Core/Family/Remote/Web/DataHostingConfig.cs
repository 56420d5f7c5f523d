namespace Framework.Core;

/// <summary>What a host publishes: each file under its key, with a hash that changes whenever its content does.</summary>
public class DataHostingConfig
{
    public string BaseUrl = "";
    public List<FileInfo> FileInfos = [];

    public class FileInfo
    {
        public string Key = "";
        public string Hash = ""; // compared, never computed
    }
}
