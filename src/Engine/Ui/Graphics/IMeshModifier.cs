namespace Engine;

/// <summary>Changes the mesh of the graphic beside it after each rebuild, in the order of the components, enabled or not.</summary>
public interface IMeshModifier
{
    void Modify(MeshBuilder mesh);
}
