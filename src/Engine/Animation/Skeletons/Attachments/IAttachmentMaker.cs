namespace Engine;

/// <summary>
/// Makes the attachments while a skeleton is read; null leaves one out. The reader completes what it is given: the first
/// argument is the attachment as the file describes it.
/// </summary>
public interface IAttachmentMaker
{
    RegionAttachment? MakeRegion(Skin skin, RegionAttachment described) => described;

    MeshAttachment? MakeMesh(Skin skin, MeshAttachment described) => described;

    BoxAttachment? MakeBox(Skin skin, BoxAttachment described) => described;

    PathAttachment? MakePath(Skin skin, PathAttachment described) => described;
}
