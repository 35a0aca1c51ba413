// The colours of the mesh, as for everything that has no material of its own.
#include "world.frag"
