/*
 * Builds the mesh of each attack area renderer in a headless world and checks its number of
 * corners, its number of triangles and how far it reaches from its origin. No battle is needed:
 * the component is added to a bare object, cut, and told to create its mesh.
 */
using System;
using System.Linq;
using ONYR.Engine;
using ONYR.Testing;
using ONYR.UI.Utility.Battle;
using Xunit;

namespace ONYR.Tests;

public sealed class WarningMeshTests
{
    /// <summary>
    /// A whole circle has 32 triangles around a centre: 33 corners. Each step of Cut takes one
    /// triangle away, so 8 leaves 24. An open rim needs one corner more than it has triangles,
    /// which with the centre makes 26.
    /// </summary>
    [Theory]
    [InlineData(typeof(AttackAreaRendererCircle), 0, 33, 32, 0.5)]
    [InlineData(typeof(AttackAreaRendererCircle), 1, 33, 31, 0.5)]
    [InlineData(typeof(AttackAreaRendererCircle), 8, 26, 24, 0.5)]
    [InlineData(typeof(AttackAreaRendererCircleNoAnim), 0, 33, 32, 0.5425)]
    [InlineData(typeof(AttackAreaRendererCircleFrame), 0, 65, 64, 0.5)]
    [InlineData(typeof(AttackAreaRendererCircleFrame), 16, 40, 36, 0.5)]
    [InlineData(typeof(AttackAreaRendererCircleCutFrame), 0, 3, 0, 0.5)]
    [InlineData(typeof(AttackAreaRendererCircleCutFrame), 8, 8, 4, 0.5)]
    [InlineData(typeof(AttackAreaRendererTorus), 8, 50, 48, 0.5)]
    [InlineData(typeof(AttackAreaRendererTorusNoAnim), 0, 64, 64, 0.52125)]
    [InlineData(typeof(AttackAreaRendererTorusFrame), 8, 104, 100, 0.5)]
    [InlineData(typeof(AttackAreaRendererTorusCutFrame), 8, 8, 4, 0.5)]
    [InlineData(typeof(AttackAreaRendererQuad), 0, 4, 2, 1.118)]
    [InlineData(typeof(AttackAreaRendererQuadFrame), 0, 8, 8, 0.7071)]
    [InlineData(typeof(AttackAreaRendererQuadSideFrame), 0, 8, 4, 0.7071)]
    [InlineData(typeof(AttackAreaRendererQuadSideFrameByRatio), 0, 8, 4, 1.1413)]
    public void ALayerHasItsCorners_AndReachesNoFurtherThanItsShape(Type kind, int cut, int corners, int triangles, double reach)
    {
        using var world = new HeadlessWorld();
        var layer = (AttackAreaRendererBase)world.Make<MeshRenderer>().SceneObject.AddComponent(kind);
        // Has to be set before CreateMesh, which builds the corners and triangles that are counted
        // below.
        layer.Cut = cut;
        layer.CreateMesh();
        var distances = layer.GetComponent<MeshRenderer>()!.Geometry.Vertices.ToArray().Select(corner => corner.Position.Length()).ToList();
        Assert.Equal((corners, triangles), (distances.Count, layer.Mesh.IndexCount / 3));
        Assert.All(distances, distance => Assert.InRange(distance, 0, reach + 0.001));
        // The range above bounds each corner from outside; this makes the furthest one touch the
        // bound, so a mesh that is too small fails as well.
        Assert.Equal(reach, distances.Max(), 0.001);
    }
}
