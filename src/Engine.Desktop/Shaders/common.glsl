#version 330 core
// Matrices are in row-vector form, as in the rest of the engine: write vector * matrix.
