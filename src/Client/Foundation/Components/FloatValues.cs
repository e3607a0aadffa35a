/*
 * Plain groups of two to six floats that compare by value and can be changed after construction.
 */
namespace SlotGame;

public record struct Float2(float x, float y);

public record struct Float3(float x, float y, float z);

public record struct Float4(float x, float y, float z, float w);

public record struct Float5(float x, float y, float z, float w, float v);

public record struct Float6(float x, float y, float z, float w, float v, float u);
